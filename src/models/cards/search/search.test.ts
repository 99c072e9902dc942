/*
 * Checks the search selectors and the card results in the reducer against a store that is filled
 * through ordinary actions. The shared `state` has an open space, an archived one, and one that
 * the current user is not a member of, so that the options of a search make a visible difference.
 * The last test builds its own states, because it depends on the order of the actions.
 */
import { Map as Table } from "immutable";
import { usersActions } from "@/models/accounts/users/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import type { AnyAction } from "@/store/actions";
import { successResult } from "@/store/results/createActionResult";
import { stateAfter } from "../../../../test/state";
import { searchActions } from "./actions";
import { searchDomainSelectors } from "./domainSelectors";
import { searchSelectors } from "./searchSelectors";

/** Returns actions that store a space and its cards. `people` are ids of members. */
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

/**
 * "Supplies" is completed after its space has been stored. It is the only card here that needs
 * `searchInCompletedTasks` to be found.
 */
const state = stateAfter(
  usersActions.setCurrentUserId("me"),
  ...space("Marketing", "exists", ["me"], "Plan", "Pail", "Supplies"),
  ...space("Old plans", "archived", ["me"], "Old plan"),
  ...space("Team", "exists", ["ann"], "Her plan"),
  tasksActions.onChangeStatus("Supplies", "complete"),
);

// "Pail" is in no row, because the letters of the phrase must be adjacent in a card name. The last
// row ignores membership and archiving, so it finds "Her plan" and "Old plan", but still leaves
// out the completed "Supplies".
test.each([
  [{ projectId: "Marketing" }, ["Plan"]],
  [{ projectId: "Marketing", searchInCompletedTasks: true }, ["Plan", "Supplies"]],
  [{ projectId: "Old plans" }, []],
  [{ projectId: "Old plans", searchInArchivedProject: true }, ["Old plan"]],
  [{ projectId: "Team" }, []],
  [{ searchInMyTasks: true }, ["Her plan", "Old plan", "Plan"]],
])("a search for cards with the options %j finds %j", (place, found) => {
  const hits = searchSelectors.searchTasks()(state, { searchString: "pL", ...place });
  // Sorted, so that the test does not depend on the order in which the selector returns the ids.
  expect([...hits].sort()).toEqual(found);
});

test("finds a space by letters of its name that are not next to each other", () => {
  const search = searchSelectors.searchProjects();
  // The leading blank is trimmed, and m, k and t occur in this order in "marketing".
  expect(search(state, { searchString: " mkt" })).toEqual(["Marketing"]);
});

test("showing a whole space in the web client keeps the search results", () => {
  const { searchTasks, searchTasksSuccess, searchTasksShowEntireProject } = searchActions;
  const show = searchTasksShowEntireProject("Marketing", true);
  const found = searchTasksSuccess(successResult("searchTasksSuccess", { results: ["Plan"] }));
  const resultsAfter = (...actions: readonly AnyAction[]) =>
    searchDomainSelectors.selectTaskSearchResults(stateAfter(...actions));
  // Without an earlier search, the results are still the empty table of the initial state, so the
  // flag can be stored.
  expect(resultsAfter(show)).toEqual(Table({ Marketing: { isEntireProjectShown: true } }));
  expect(resultsAfter(searchTasks("pl"), found, show)).toEqual(["Plan"]);
});
