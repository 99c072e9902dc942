import { Map as Table } from "immutable";
import { TaskList } from "@/models/cards/lists/TaskList";
import { getTaskRecordFromRestResponse } from "@/models/cards/tasks/Task";
import { extensionDataKeys } from "@/models/workspaces/extensions/extensionEnums";
import type { Ids } from "@/store/lists";
import {
  defineRecord,
  entity,
  field,
  fieldsOf,
  flag,
  isObject,
  listOf,
  text,
} from "@/store/records";
import { groupValues } from "@/store/tables";
import { readObjectPeople } from "./people";
import type {
  ChecklistsData,
  ConversationViewData,
  ListsData,
  ProjectViewData,
  TasksData,
} from "./viewData";

const readIds = listOf(text);

/** Parses an object that contains lists of ids, such as the tag ids of each card. */
export function idsByObject(value: unknown): ReadonlyMap<string, Ids> | undefined {
  if (!isObject(value)) return undefined;
  const idsById = new Map<string, Ids>();
  for (const [id, list] of Object.entries(value)) {
    const ids = readIds(list);
    if (ids) idsById.set(id, ids);
  }
  return idsById;
}

/** Throws an error if the list is missing. Otherwise, the board would look empty. */
function requireEntities(value: unknown, name: string) {
  const entities = listOf(entity)(value);
  if (!entities) throw new Error(`An answer lacks its ${name}`);
  return entities;
}

const readCards = (tasks: unknown) =>
  requireEntities(tasks, "cards").map((card) => ({
    ...getTaskRecordFromRestResponse(card),
    id: card.id,
  }));

export const normalizeTasksDataFromAPI = (tasks: unknown) => sortCards(readCards(tasks));

interface Arranged {
  readonly id: string;
  readonly order?: number | undefined;
}

/**
 * Returns the parent and the position of each card or list. Leaves out those without a parent in
 * the response, so that their stored position does not change.
 */
function readPlaces<T extends Arranged>(
  things: readonly T[],
  parentOf: (thing: T) => string | undefined,
) {
  const parents = new Map<string, string>();
  const orders = new Map<string, Map<string, number>>();
  for (const thing of things) {
    const parentId = parentOf(thing);
    if (!parentId) continue;
    parents.set(thing.id, parentId);
    const siblings = orders.get(parentId) ?? new Map<string, number>();
    orders.set(parentId, siblings.set(thing.id, thing.order ?? 0));
  }
  return { parents, orders };
}

function sortCards(cards: ReturnType<typeof readCards>): TasksData {
  const { parents, orders } = readPlaces(cards, ({ taskListId }) => taskListId);
  const projectIds = new Map<string, string>();
  for (const { id, projectId } of cards) if (projectId) projectIds.set(id, projectId);
  return {
    tasksData: new Map(cards.map((card) => [card.id, card])),
    tasksOrderByListId: orders,
    listIdByTaskId: parents,
    projectIdsByTaskIds: projectIds,
  };
}

export function normalizeListsDataFromAPI(answer: unknown): ListsData {
  const lists = requireEntities(answer, "lists").map(TaskList.from);
  const { parents, orders } = readPlaces(lists, ({ projectId }) => projectId);
  return {
    normalizedListsData: {
      names: new Map(lists.map(({ id, name }) => [id, name])),
      orders: new Map(lists.map(({ id, order = 0 }) => [id, order])),
      isArchivedStatuses: new Map(lists.map(({ id, isArchived }) => [id, isArchived])),
      projectIdsByListIds: parents,
    },
    listsOrderByProjectId: orders,
  };
}

const BasicItem = defineRecord({ isChecked: field(flag, false), taskId: field(text, "") });

/** Parses checklist items. A board only shows how many there are, and how many are done. */
export function normalizeChecklistsItemsBasicDataFromAPI(items: unknown): ChecklistsData {
  const entries = requireEntities(items, "checklist items")
    .map((item) => [item.id, BasicItem.from(item)] as const)
    .filter(([, { taskId }]) => taskId !== "");
  return {
    checklistItemsData: new Map(entries.map(([id, { isChecked }]) => [id, { id, isChecked }])),
    checklistsByTaskId: groupValues(entries.map(([id, { taskId }]) => [taskId, id])),
    taskIdByChecklistItemId: new Map(entries.map(([id, { taskId }]) => [id, taskId])),
  };
}

const Reaction = defineRecord({
  taskId: field(text, ""),
  userId: field(text, ""),
  emojiCode: field(text, ""),
});

function parseReactions(extensionsData: unknown) {
  const rows = fieldsOf(extensionsData)[extensionDataKeys.TASK_VOTING_REACTION];
  const reactions = new Map<string, Table<string, string>>();
  for (const { taskId, userId, emojiCode } of listOf(Reaction.from)(rows) ?? []) {
    if (!userId || !emojiCode) continue;
    const ofCard = reactions.get(taskId) ?? Table<string, string>();
    reactions.set(taskId, ofCard.set(userId, emojiCode));
  }
  return reactions;
}

/** Parses the fields that the boards of spaces and of conversations have in common. */
function parseBoard(answer: unknown) {
  const { lists, listFollowers, tasks, taskPeople, taskFollowers, taskTagIds, extensionsData } =
    fieldsOf(answer);
  const cards = readCards(tasks);
  const people = readObjectPeople(
    cards.length === 0 ? {} : taskPeople,
    cards.map(({ id }) => id),
  );
  return {
    ...normalizeListsDataFromAPI(lists),
    ...sortCards(cards),
    taskPeopleIds: people.peopleIds,
    taskPeopleRole: people.peopleRole,
    listFollowers: idsByObject(listFollowers),
    taskFollowerIds: idsByObject(taskFollowers),
    taskTagIds: idsByObject(taskTagIds),
    taskReactions: parseReactions(extensionsData),
  };
}

export function parseProjectViewData(answer: unknown): ProjectViewData {
  const { checklistsItemsBasicData, projectFollowers } = fieldsOf(answer);
  return {
    ...parseBoard(answer),
    ...normalizeChecklistsItemsBasicDataFromAPI(checklistsItemsBasicData),
    projectFollowerIds: readIds(projectFollowers) ?? [],
  };
}

export const parseConversationViewData = (answer: unknown): ConversationViewData => ({
  ...parseBoard(answer),
  projectsFollowerIds: idsByObject(fieldsOf(answer).projectsFollowers) ?? new Map(),
});
