import { screen } from "@testing-library/react-native";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import { requestActions } from "@/store/requests/actions";
import { renderWithState } from "../../../../test/renderWithState";
import { SpaceHeaderTitle } from "./SpaceHeaderTitle";

const space = (id: string, isPrivate: boolean) => [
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

test.each([
  { taskId: "card in Garden", title: "Garden" },
  { taskId: "card in Garden", later: ["LOADING"], title: "Garden" },
  { taskId: "card in Garden", later: ["LOADING", "FAILURE"], title: "Garden" },
  { taskId: "card in Secret", title: "Forbidden" },
  { taskId: "unknown card", title: "" },
] as const)(
  "above the $taskId stands $title, also after $later",
  ({ taskId, title, ...fetches }) => {
    renderWithState(<SpaceHeaderTitle taskId={taskId} projectId="Website" />, [
      ...space("Website", false),
      ...space("Garden", false),
      ...space("Secret", true),
      ...["Garden", "Secret"].flatMap((name) =>
        (["LOADING", "SUCCESS"] as const).map((status) =>
          requestActions.onSetRequestStatus("getTaskDetails", `card in ${name}`, status),
        ),
      ),
      ...("later" in fetches ? fetches.later : []).map((status) =>
        requestActions.onSetRequestStatus("getTaskDetails", taskId, status),
      ),
    ]);
    expect(screen.root).toHaveTextContent(title);
  },
);
