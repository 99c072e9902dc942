import { usersActions } from "@/models/accounts/users/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import { stateAfter } from "../../../../test/state";
import { searchSelectors } from "./searchSelectors";

/** A space of the person's, or of others, with some cards. */
const space = (
  projectId: string,
  status: string,
  people: readonly string[],
  ...names: string[]
) => [
  projectsActions.onCreateProjectData({
    id: projectId,
    name: projectId,
    status,
    organizationId: "w",
  }),
  projectsActions.onUpdateProjectPeopleIds(projectId, people),
  viewDataActions.onFetchProjectViewDataSuccess(
    projectId,
    parseProjectViewData({
      lists: [{ id: `l ${projectId}`, projectId }],
      tasks: names.map((name) => ({ id: name, name, taskListId: `l ${projectId}`, projectId })),
      taskPeople: {},
      checklistsItemsBasicData: [],
    }),
  ),
];

const state = stateAfter(
  usersActions.setCurrentUserId("me"),
  ...space("Marketing", "exists", ["me"], "Plan", "Pail", "Supplies"),
  ...space("Old plans", "archived", ["me"], "Old plan"),
  ...space("Team", "exists", ["ann"], "Her plan"),
  tasksActions.onChangeStatus("Supplies", "complete"),
);

test.each([
  [{ projectId: "Marketing" }, ["Plan"]],
  [{ projectId: "Marketing", searchInCompletedTasks: true }, ["Plan", "Supplies"]],
  [{ projectId: "Old plans" }, []],
  [{ projectId: "Old plans", searchInArchivedProject: true }, ["Old plan"]],
  [{ projectId: "Team" }, []],
  [{ searchInMyTasks: true }, ["Her plan", "Old plan", "Plan"]],
])("a search for cards with %j", (place, found) => {
  const hits = searchSelectors.searchTasks()(state, { searchString: "pL", ...place });
  expect([...hits].sort()).toEqual(found);
});

test("spaces are found by letters in their order", () => {
  const search = searchSelectors.searchProjects();
  expect(search(state, { searchString: " mkt" })).toEqual(["Marketing"]);
});
