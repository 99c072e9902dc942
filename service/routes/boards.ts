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

  // The cards that are assigned to a person, wherever the caller may see them, with their lists.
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

/** Archived cards come only to whoever asks for them. */
const isWanted = ({ isArchived }: Task, query: URLSearchParams) =>
  !isArchived || query.get("fetchArchived") === "true";

/** The cards with who and what is on them. An empty list clears what a phone remembers of a card. */
const detailsOf = (data: Data, cards: readonly Task[]) => ({
  tasks: cards.map(withoutDescription),
  // Here the phone clears the people of a card that is not named, and keeps those of an empty list.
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

/** Boards show no descriptions: the screen of a card fetches its own. */
const withoutDescription = (card: Task) => ({ ...card, description: undefined });

const checklistsOf = (data: Data, cards: readonly Task[]) =>
  cards.flatMap(({ id: taskId }) =>
    data
      .filter("checklistItem", { taskId })
      .map(({ id, isChecked }) => ({ id, isChecked, taskId })),
  );

/** What `find` gives for each entity, by its id. */
const byId = <Value>(
  entities: readonly { readonly id: string }[],
  find: (id: string) => Value,
): Readonly<Record<string, Value>> => Object.fromEntries(entities.map(({ id }) => [id, find(id)]));
