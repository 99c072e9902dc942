import { maySee, see } from "../access";
import type { Data } from "../Data";
import type { Task, TaskList } from "../entities";
import { customFieldsOf } from "../extensions";
import { spaceFollowers } from "../followers";
import { routes } from "../routing";

export const boardRoutes = routes({
  "GET _internal/projects/{projectId}/viewData": (call) => {
    const { data, query } = call;
    const { id: projectId } = see(call, "project", call.params.projectId);
    const cards = cardsOf(data, projectId, query);
    return {
      ...boardOf(data, data.filter("taskList", { projectId }), cards),
      projectFollowers: spaceFollowers(data, projectId),
      checklistsItemsBasicData: checklistsOf(data, cards),
    };
  },

  // Returns the cards that are assigned to a user. Omits cards that the signed-in user may not see.
  "GET _internal/conversationViewData/{organizationId}/{userId}": (call) => {
    const { data, person, params, query } = call;
    const { id: organizationId } = see(call, "organization", params.organizationId);
    const spaces = data
      .filter("project", { organizationId, status: "exists" })
      .filter((space) => maySee(data, person.id, "project", space));
    const cards = data
      .filter("taskPerson", { userId: params.userId, role: "assignee" })
      .flatMap(({ taskId }) => data.get("task", taskId) ?? [])
      .filter((card) => spaces.some(({ id }) => id === card.projectId) && isWanted(card, query));
    const listIds = new Set(cards.map(({ taskListId }) => taskListId));
    const lists = [...listIds].flatMap((id) => data.get("taskList", id) ?? []);
    return {
      ...boardOf(data, lists, cards),
      projectsFollowers: byId(spaces, (id) => spaceFollowers(data, id)),
    };
  },

  "GET projects/{projectId}/lists": (call) => {
    const { id: projectId } = see(call, "project", call.params.projectId);
    const lists = call.data.filter("taskList", { projectId });
    return { lists, listsFollowers: listFollowersOf(call.data, lists) };
  },

  "GET projects/{projectId}/tasks": (call) => {
    const { id } = see(call, "project", call.params.projectId);
    const cards = cardsOf(call.data, id, call.query);
    const { tasks, taskPeople, taskFollowers, taskTagIds } = detailsOf(call.data, cards);
    return {
      tasks,
      taskPeople,
      taskFollowerIds: taskFollowers,
      taskTags: taskTagIds,
      taskChecklist: checklistsOf(call.data, cards),
    };
  },

  "GET lists/{taskListId}/tasks": (call) => {
    const { id: taskListId } = see(call, "taskList", call.params.taskListId);
    return call.data.filter("task", { taskListId, isArchived: false }).map(withoutDescription);
  },
});

const boardOf = (data: Data, lists: readonly TaskList[], cards: readonly Task[]) => ({
  lists,
  listFollowers: listFollowersOf(data, lists),
  ...detailsOf(data, cards),
  extensionsData: {
    "extension-data.task-voting_reaction": cards.flatMap(({ id: taskId }) =>
      data.filter("extensionDataTaskVotingReaction", { taskId }),
    ),
  },
  tasksCustomFields: customFieldsOf(
    data,
    cards.map(({ id }) => id),
  ),
});

const listFollowersOf = (data: Data, lists: readonly TaskList[]) =>
  byId(lists, (taskListId) =>
    data.filter("taskListFollower", { taskListId }).map(({ userId }) => userId),
  );

const cardsOf = (data: Data, projectId: string, query: URLSearchParams) =>
  data.filter("task", { projectId }).filter((card) => isWanted(card, query));

/** Returns false for an archived card, unless the query asks for archived cards. */
const isWanted = ({ isArchived }: Task, query: URLSearchParams) =>
  !isArchived || query.get("fetchArchived") === "true";

/**
 * Returns cards with their people, followers and tags. A card without followers or tags needs an
 * empty list: the app keeps its stored ones if a list is missing.
 */
const detailsOf = (data: Data, cards: readonly Task[]) => ({
  tasks: cards.map(withoutDescription),
  // For people, the app does the opposite: a missing list clears them, an empty list keeps them.
  taskPeople: byId(cards, (taskId) => {
    const people = data.filter("taskPerson", { taskId });
    return people.length > 0 ? people.map(({ userId, role }) => ({ userId, role })) : undefined;
  }),
  taskFollowers: byId(cards, (taskId) =>
    data.filter("taskFollower", { taskId }).map(({ userId }) => userId),
  ),
  taskTagIds: byId(cards, (taskId) =>
    data.filter("taskTags", { taskId }).map(({ tagId }) => tagId),
  ),
});

/** Boards don't show descriptions. The screen of a card fetches them. */
const withoutDescription = (card: Task) => ({ ...card, description: undefined });

const checklistsOf = (data: Data, cards: readonly Task[]) =>
  cards.flatMap(({ id: taskId }) =>
    data
      .filter("checklistItem", { taskId })
      .map(({ id, isChecked }) => ({ id, isChecked, taskId })),
  );

/** Calls `find` with the id of each entity, and returns the results by id. */
const byId = <Value>(
  entities: readonly { readonly id: string }[],
  find: (id: string) => Value,
): Readonly<Record<string, Value>> => Object.fromEntries(entities.map(({ id }) => [id, find(id)]));
