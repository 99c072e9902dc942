import { canUserSee, getVisible } from "../access";
import type { Data } from "../Data";
import type { Task, TaskList } from "../entities";
import { getCustomFields } from "../extensions";
import { getSpaceFollowerIds } from "../followers";
import { routes } from "../routing";

export const boardRoutes = routes({
  "GET _internal/projects/{projectId}/viewData": (call) => {
    const { data, query } = call;
    const { id: projectId } = getVisible(call, "project", call.params.projectId);
    const cards = getCards(data, projectId, query);
    return {
      ...createBoardResponse(data, data.filter("taskList", { projectId }), cards),
      projectFollowers: getSpaceFollowerIds(data, projectId),
      checklistsItemsBasicData: getChecklistItems(data, cards),
    };
  },

  // Returns the cards that are assigned to a user. Omits cards that the signed-in user may not see.
  "GET _internal/conversationViewData/{organizationId}/{userId}": (call) => {
    const { data, person, params, query } = call;
    const { id: organizationId } = getVisible(call, "organization", params.organizationId);
    const spaces = data
      .filter("project", { organizationId, status: "exists" })
      .filter((space) => canUserSee(data, person.id, "project", space));
    const cards = data
      .filter("taskPerson", { userId: params.userId, role: "assignee" })
      .flatMap(({ taskId }) => data.get("task", taskId) ?? [])
      .filter(
        (card) => spaces.some(({ id }) => id === card.projectId) && isCardRequested(card, query),
      );
    const listIds = new Set(cards.map(({ taskListId }) => taskListId));
    const lists = [...listIds].flatMap((id) => data.get("taskList", id) ?? []);
    return {
      ...createBoardResponse(data, lists, cards),
      projectsFollowers: mapById(spaces, (id) => getSpaceFollowerIds(data, id)),
    };
  },

  "GET projects/{projectId}/lists": (call) => {
    const { id: projectId } = getVisible(call, "project", call.params.projectId);
    const lists = call.data.filter("taskList", { projectId });
    return { lists, listsFollowers: getFollowerIdsByList(call.data, lists) };
  },

  "GET projects/{projectId}/tasks": (call) => {
    const { id } = getVisible(call, "project", call.params.projectId);
    const cards = getCards(call.data, id, call.query);
    const { tasks, taskPeople, taskFollowers, taskTagIds } = getCardDetails(call.data, cards);
    return {
      tasks,
      taskPeople,
      taskFollowerIds: taskFollowers,
      taskTags: taskTagIds,
      taskChecklist: getChecklistItems(call.data, cards),
    };
  },

  "GET lists/{taskListId}/tasks": (call) => {
    const { id: taskListId } = getVisible(call, "taskList", call.params.taskListId);
    return call.data.filter("task", { taskListId, isArchived: false }).map(omitDescription);
  },
});

const createBoardResponse = (data: Data, lists: readonly TaskList[], cards: readonly Task[]) => ({
  lists,
  listFollowers: getFollowerIdsByList(data, lists),
  ...getCardDetails(data, cards),
  extensionsData: {
    "extension-data.task-voting_reaction": cards.flatMap(({ id: taskId }) =>
      data.filter("extensionDataTaskVotingReaction", { taskId }),
    ),
  },
  tasksCustomFields: getCustomFields(
    data,
    cards.map(({ id }) => id),
  ),
});

const getFollowerIdsByList = (data: Data, lists: readonly TaskList[]) =>
  mapById(lists, (taskListId) =>
    data.filter("taskListFollower", { taskListId }).map(({ userId }) => userId),
  );

const getCards = (data: Data, projectId: string, query: URLSearchParams) =>
  data.filter("task", { projectId }).filter((card) => isCardRequested(card, query));

/** Whether the query requests this card. By default, it requests no archived cards. */
const isCardRequested = ({ isArchived }: Task, query: URLSearchParams) =>
  !isArchived || query.get("fetchArchived") === "true";

/**
 * Returns cards with their people, followers and tags. A card without followers or tags needs an
 * empty list: if the list is missing, the app keeps the followers or tags in its store.
 */
const getCardDetails = (data: Data, cards: readonly Task[]) => ({
  tasks: cards.map(omitDescription),
  // Omit an empty list of people. Only a missing list clears the people in the app's store.
  taskPeople: mapById(cards, (taskId) => {
    const people = data.filter("taskPerson", { taskId });
    return people.length > 0 ? people.map(({ userId, role }) => ({ userId, role })) : undefined;
  }),
  taskFollowers: mapById(cards, (taskId) =>
    data.filter("taskFollower", { taskId }).map(({ userId }) => userId),
  ),
  taskTagIds: mapById(cards, (taskId) =>
    data.filter("taskTags", { taskId }).map(({ tagId }) => tagId),
  ),
});

/** Boards don't show descriptions. The screen of a card fetches them. */
const omitDescription = (card: Task) => ({ ...card, description: undefined });

const getChecklistItems = (data: Data, cards: readonly Task[]) =>
  cards.flatMap(({ id: taskId }) =>
    data
      .filter("checklistItem", { taskId })
      .map(({ id, isChecked }) => ({ id, isChecked, taskId })),
  );

/** Calls `find` with the id of each entity, and returns the results by id. */
const mapById = <Value>(
  entities: readonly { readonly id: string }[],
  find: (id: string) => Value,
): Readonly<Record<string, Value>> => Object.fromEntries(entities.map(({ id }) => [id, find(id)]));
