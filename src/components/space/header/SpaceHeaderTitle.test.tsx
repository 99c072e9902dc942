import { screen } from "@testing-library/react-native";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import { requestActions } from "@/store/requests/actions";
import { renderWithState } from "../../../../test/renderWithState";
import { SpaceHeaderTitle } from "./SpaceHeaderTitle";

const createSpaceActions = (id: string, isPrivate: boolean) => [
  projectsActions.onCreateProjectData({ id, name: id, isPrivate }),
  viewDataActions.onFetchProjectViewDataSuccess(
    id,
    parseProjectViewData({
      lists: [{ id: `list in ${id}`, projectId: id }],
      tasks: [{ id: `card in ${id}`, taskListId: `list in ${id}`, projectId: id }],
      taskPeople: {},
      checklistsItemsBasicData: [],
    }),
  ),
];

const successfulFetch = ["LOADING", "SUCCESS"] as const;

test.each([
  { taskId: "card in Garden", fetches: successfulFetch, title: "Garden" },
  { taskId: "card in Garden", fetches: [...successfulFetch, "LOADING"], title: "Garden" },
  {
    taskId: "card in Garden",
    fetches: [...successfulFetch, "LOADING", "FAILURE"],
    title: "Garden",
  },
  { taskId: "card in Secret", fetches: successfulFetch, title: "Forbidden" },
  { taskId: "unknown card", fetches: [], title: "" },
] as const)("shows '$title' above a $taskId (fetches: $fetches)", ({ taskId, fetches, title }) => {
  // The `projectId` of the route belongs to another space. The title must ignore it.
  renderWithState(<SpaceHeaderTitle taskId={taskId} projectId="Website" />, [
    ...createSpaceActions("Website", false),
    ...createSpaceActions("Garden", false),
    ...createSpaceActions("Secret", true),
    ...fetches.map((status) => requestActions.onSetRequestStatus("getTaskDetails", taskId, status)),
  ]);
  expect(screen.root).toHaveTextContent(title);
});
