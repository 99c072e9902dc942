/*
 * Builds states from store actions and checks what the list and card selectors return for them.
 * Each space receives its lists and cards with the order values 10, 2 and 1, so a correct result
 * shows sorting by number and not by arrival or by text. The tests cover private spaces, the board
 * filters for archived and searched cards, and the board of a direct chat.
 */
import { Map as Table } from "immutable";
import { searchActions } from "@/models/cards/search/actions";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { viewDataActions } from "@/models/loading/actions";
import { parseProjectViewData } from "@/models/loading/parseViewData";
import { projectsActions } from "@/models/spaces/projects/actions";
import { successResult } from "@/store/results/createActionResult";
import { reduce, stateAfter } from "../../../../test/state";
import { listsActions } from "./actions";
import { listsDomainSelectors } from "./domainSelectors";
import { listsSelectors } from "./selectors";

/**
 * Returns actions that store a space with the lists "…1", "…2" and "…10", in this order. Each list
 * contains one card, and the last list is archived.
 */
const space = (projectId: string, isPrivate: boolean) => [
  projectsActions.onCreateProjectData({
    id: projectId,
    name: projectId,
    isPrivate,
    organizationId: "w",
  }),
  viewDataActions.onFetchProjectViewDataSuccess(
    projectId,
    parseProjectViewData({
      lists: [10, 2, 1].map((order) => ({
        id: `${projectId}${order}`,
        order,
        projectId,
        isArchived: order === 10,
      })),
      tasks: [10, 2, 1].map((order) => ({
        id: `card in ${projectId}${order}`,
        taskListId: `${projectId}${order}`,
        order,
        projectId,
      })),
      taskPeople: { [`card in ${projectId}2`]: [{ userId: "mia", role: "assignee" }] },
      checklistsItemsBasicData: [],
    }),
  ),
];

test("returns sorted lists and cards, but none from spaces that the user may not see", () => {
  const state = stateAfter(...space("open", false), ...space("secret", true));
  const { selectProjectListIdsInOrder, selectProjectIdByListId } = listsSelectors;
  const { selectTaskIdsByListId } = listsDomainSelectors;
  // Sorted as text, "open10" would come before "open2".
  expect(selectProjectListIdsInOrder(state, { projectId: "open" })).toEqual([
    "open1",
    "open2",
    "open10",
  ]);
  expect(selectProjectIdByListId(state, { listId: "open1" })).toBe("open");
  expect(selectTaskIdsByListId(state, { listId: "open1" })).toEqual(["card in open1"]);

  // The data of the secret space was loaded like that of the open one, but these selectors answer
  // as if its lists did not exist. The form of that answer differs: an empty array, null or
  // undefined.
  expect(selectProjectListIdsInOrder(state, { projectId: "secret" })).toEqual([]);
  expect(selectProjectIdByListId(state, { listId: "secret1" })).toBeNull();
  expect(selectTaskIdsByListId(state, { listId: "secret1" })).toBeUndefined();
  // Each space stores three cards. The first selector counts all 6, the second leaves out the 3 of
  // the secret space.
  expect(tasksDomainSelectors.selectAllTaskIds(state)).toHaveLength(6);
  expect(tasksDomainSelectors.selectTaskIds(state)).toHaveLength(3);
});

test("a board hides archived lists and cards, and cards that do not match the search", () => {
  const copy = listsActions.onSetTaskOrdersInList(null, "open1", Table([["copy", 5]]));
  const state = stateAfter(...space("open", false), copy);
  // The outer array has one entry per visible list, so a hidden list is missing while a visible
  // list without cards appears as [].
  const shown = (from = state) =>
    listsSelectors
      .selectFilteredListIdsInOrder(from, { projectId: "open" })
      .map((listId) => listsSelectors.selectFilteredTaskIdsByListId(from, { listId }));
  // The copied card already has a position, but is hidden until the feed sends its data.
  expect(shown()).toEqual([["card in open1"], ["card in open2"]]);

  const archived = reduce(state, tasksActions.onArchiveTask("card in open1"));
  expect(shown(archived)).toEqual([[], ["card in open2"]]);
  // `toBe` compares references. Archiving a card in the first list must not create a new array for
  // the second one, as code that compares by reference would take it for a change.
  expect(shown(archived)[1]).toBe(shown()[1]);

  const results = { results: ["card in open1"] };
  const found = [
    searchActions.searchTasks("1"),
    searchActions.searchTasksSuccess(successResult("searchTasksSuccess", results)),
  ].reduce(reduce, state);
  // The second list has no match, but it stays on the board as an empty list.
  expect(shown(found)).toEqual([["card in open1"], []]);
});

test("the board of a direct chat shows the cards of the other user, sorted by space", () => {
  const state = stateAfter(...space("shop", false), ...space("Home", false));
  // Mia is assigned only to the card in list 2 of each space, so the other lists are left out.
  // "shop" is stored first, so the expected result does not follow the order of arrival.
  const listIds = listsSelectors.selectConversationListIds(state, { userId: "mia" });
  expect(listIds).toEqual(["Home2", "shop2"]);
  const cardsOf = (listId: string) =>
    listsSelectors.selectConversationFilteredTaskIdsByListId(state, { listId, userId: "mia" });
  // "shop1" has a card, but not one of Mia's, so asking for it directly gives an empty array.
  expect([...listIds, "shop1"].map(cardsOf)).toEqual([["card in Home2"], ["card in shop2"], []]);
});
