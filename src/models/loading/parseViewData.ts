import { Map as Table } from "immutable";
import { TaskList } from "@/models/cards/lists/TaskList";
import { getTaskRecordFromRestResponse } from "@/models/cards/tasks/Task";
import { extensionDataKeys } from "@/models/workspaces/extensions/extensionEnums";
import type { Ids } from "@/store/lists";
import {
  defineRecord,
  entity,
  field,
  asObject,
  flag,
  isObject,
  listOf,
  text,
} from "@/store/records";
import { groupIntoMap } from "@/store/tables";
import { parseObjectPeopleAsMaps } from "./people";
import type {
  ChecklistsData,
  ConversationViewData,
  ListsData,
  ProjectViewData,
  TasksData,
} from "./viewData";

const parseIds = listOf(text);

/** Parses an object that contains lists of ids, such as the tag ids of each card. */
export function parseIdsByObject(value: unknown): ReadonlyMap<string, Ids> | undefined {
  if (!isObject(value)) return undefined;
  const idsById = new Map<string, Ids>();
  for (const [id, list] of Object.entries(value)) {
    const ids = parseIds(list);
    if (ids) idsById.set(id, ids);
  }
  return idsById;
}

/** Parses a list of objects. A missing list is an error, because the board would look empty. */
function parseRequiredEntities(value: unknown, name: string) {
  const entities = listOf(entity)(value);
  if (!entities) throw new Error(`The response lacks its ${name}`);
  return entities;
}

const parseCards = (tasks: unknown) =>
  parseRequiredEntities(tasks, "cards").map((card) => ({
    ...getTaskRecordFromRestResponse(card),
    id: card.id,
  }));

export const normalizeTasksDataFromAPI = (tasks: unknown) => normalizeCards(parseCards(tasks));

interface OrderedItem {
  readonly id: string;
  readonly order?: number | undefined;
}

/**
 * Returns the parent and the position of each card or list. Leaves out items whose parent is
 * missing in the response, so that their stored position does not change.
 */
function collectPositions<T extends OrderedItem>(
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

function normalizeCards(cards: ReturnType<typeof parseCards>): TasksData {
  const { parents, orders } = collectPositions(cards, ({ taskListId }) => taskListId);
  const projectIds = new Map<string, string>();
  for (const { id, projectId } of cards) if (projectId) projectIds.set(id, projectId);
  return {
    tasksData: new Map(cards.map((card) => [card.id, card])),
    tasksOrderByListId: orders,
    listIdByTaskId: parents,
    projectIdsByTaskIds: projectIds,
  };
}

export function normalizeListsDataFromAPI(response: unknown): ListsData {
  const lists = parseRequiredEntities(response, "lists").map(TaskList.from);
  const { parents, orders } = collectPositions(lists, ({ projectId }) => projectId);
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

const BasicChecklistItem = defineRecord({ isChecked: field(flag, false), taskId: field(text, "") });

/** Parses checklist items. A board only shows how many there are, and how many are done. */
export function normalizeChecklistsItemsBasicDataFromAPI(items: unknown): ChecklistsData {
  const entries = parseRequiredEntities(items, "checklist items")
    .map((item) => [item.id, BasicChecklistItem.from(item)] as const)
    .filter(([, { taskId }]) => taskId !== "");
  return {
    checklistItemsData: new Map(entries.map(([id, { isChecked }]) => [id, { id, isChecked }])),
    checklistsByTaskId: groupIntoMap(entries.map(([id, { taskId }]) => [taskId, id])),
    taskIdByChecklistItemId: new Map(entries.map(([id, { taskId }]) => [id, taskId])),
  };
}

const Reaction = defineRecord({
  taskId: field(text, ""),
  userId: field(text, ""),
  emojiCode: field(text, ""),
});

function parseReactions(extensionsData: unknown) {
  const rows = asObject(extensionsData)[extensionDataKeys.TASK_VOTING_REACTION];
  const reactions = new Map<string, Table<string, string>>();
  for (const { taskId, userId, emojiCode } of listOf(Reaction.from)(rows) ?? []) {
    if (!userId || !emojiCode) continue;
    const ofCard = reactions.get(taskId) ?? Table<string, string>();
    reactions.set(taskId, ofCard.set(userId, emojiCode));
  }
  return reactions;
}

/** Parses the fields that the boards of spaces and of conversations have in common. */
function parseBoard(response: unknown) {
  const { lists, listFollowers, tasks, taskPeople, taskFollowers, taskTagIds, extensionsData } =
    asObject(response);
  const cards = parseCards(tasks);
  const people = parseObjectPeopleAsMaps(
    cards.length === 0 ? {} : taskPeople,
    cards.map(({ id }) => id),
  );
  return {
    ...normalizeListsDataFromAPI(lists),
    ...normalizeCards(cards),
    taskPeopleIds: people.peopleIds,
    taskPeopleRole: people.peopleRole,
    listFollowers: parseIdsByObject(listFollowers),
    taskFollowerIds: parseIdsByObject(taskFollowers),
    taskTagIds: parseIdsByObject(taskTagIds),
    taskReactions: parseReactions(extensionsData),
  };
}

export function parseProjectViewData(response: unknown): ProjectViewData {
  const { checklistsItemsBasicData, projectFollowers } = asObject(response);
  return {
    ...parseBoard(response),
    ...normalizeChecklistsItemsBasicDataFromAPI(checklistsItemsBasicData),
    projectFollowerIds: parseIds(projectFollowers) ?? [],
  };
}

export const parseConversationViewData = (response: unknown): ConversationViewData => ({
  ...parseBoard(response),
  projectsFollowerIds: parseIdsByObject(asObject(response).projectsFollowers) ?? new Map(),
});
