import { Map as Table } from "immutable";
import { TaskList } from "@/models/cards/lists/TaskList";
import { getTaskRecordFromRestResponse } from "@/models/cards/tasks/Task";
import {
  defineRecord,
  entity,
  field,
  fieldsOf,
  flag,
  listOf,
  tableOf,
  text,
} from "@/store/records";
import { groupEntries } from "@/store/tables";
import { parseObjectPeople } from "./people";
import type {
  ChecklistsData,
  ConversationViewData,
  ListsData,
  ProjectViewData,
  TasksData,
} from "./viewData";

export const idsByObject = tableOf(listOf(text));

/** A board without its lists or cards is no empty board, but an answer gone wrong. */
function requireEntities(value: unknown, name: string) {
  const entities = listOf(entity)(value);
  if (!entities) throw new Error(`An answer lacks its ${name}`);
  return entities;
}

/** Groups pairs of a parent and a child with a value: the order of each card, by list. */
const groupByParent = <V>(
  entries: readonly (readonly [parentId: string, id: string, value: V])[],
): Table<string, Table<string, V>> =>
  groupEntries(entries.map(([parentId, id, value]) => [parentId, [id, value] as const])).map(
    (children) => Table(children),
  );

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

/** The place of each card or list. One that the answer does not place stays where it is known to be. */
function readPlaces<T extends Arranged>(
  things: readonly T[],
  parentOf: (thing: T) => string | undefined,
) {
  const placed = things.flatMap((thing) => {
    const parentId = parentOf(thing);
    return parentId ? [[parentId, thing.id, thing.order ?? 0] as const] : [];
  });
  return {
    parents: Table(placed.map(([parentId, id]) => [id, parentId])),
    orders: groupByParent(placed),
  };
}

function sortCards(cards: ReturnType<typeof readCards>): TasksData {
  const { parents, orders } = readPlaces(cards, ({ taskListId }) => taskListId);
  return {
    tasksData: Table(cards.map((card) => [card.id, card])),
    tasksOrderByListId: orders,
    listIdByTaskId: parents,
    projectIdsByTaskIds: Table(
      cards.flatMap(({ id, projectId }) => (projectId ? [[id, projectId]] : [])),
    ),
  };
}

export function normalizeListsDataFromAPI(answer: unknown): ListsData {
  const lists = requireEntities(answer, "lists").map(TaskList.from);
  const { parents, orders } = readPlaces(lists, ({ projectId }) => projectId);
  return {
    normalizedListsData: {
      names: Table(lists.map(({ id, name }) => [id, name])),
      orders: Table(lists.map(({ id, order = 0 }) => [id, order])),
      isArchivedStatuses: Table(lists.map(({ id, isArchived }) => [id, isArchived])),
      projectIdsByListIds: parents,
    },
    listsOrderByProjectId: orders,
  };
}

const BasicItem = defineRecord({ isChecked: field(flag, false), taskId: field(text, "") });

/** All that a board needs of the checklists: how many items there are, and how many are done. */
export function normalizeChecklistsItemsBasicDataFromAPI(items: unknown): ChecklistsData {
  const entries = requireEntities(items, "checklist items")
    .map((item) => [item.id, BasicItem.from(item)] as const)
    .filter(([, { taskId }]) => taskId !== "");
  return {
    checklistItemsData: Table(entries.map(([id, { isChecked }]) => [id, { id, isChecked }])),
    checklistsByTaskId: groupEntries(entries.map(([id, { taskId }]) => [taskId, id])),
    taskIdByChecklistItemId: Table(entries.map(([id, { taskId }]) => [id, taskId])),
  };
}

const VOTING_REACTIONS = "extension-data.task-voting_reaction";

const Reaction = defineRecord({
  taskId: field(text, ""),
  userId: field(text, ""),
  emojiCode: field(text, ""),
});

function parseReactions(extensionsData: unknown) {
  const rows = fieldsOf(extensionsData)[VOTING_REACTIONS];
  const reactions = listOf(Reaction.from)(rows) ?? [];
  return groupByParent(
    reactions
      .filter(({ userId, emojiCode }) => userId !== "" && emojiCode !== "")
      .map(({ taskId, userId, emojiCode }) => [taskId, userId, emojiCode]),
  );
}

/** What the boards of a space and of a conversation have in common. */
function parseBoard(answer: unknown) {
  const { lists, listFollowers, tasks, taskPeople, taskFollowers, taskTagIds, extensionsData } =
    fieldsOf(answer);
  const cards = readCards(tasks);
  const people = parseObjectPeople(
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
    projectFollowerIds: listOf(text)(projectFollowers) ?? [],
  };
}

export const parseConversationViewData = (answer: unknown): ConversationViewData => ({
  ...parseBoard(answer),
  projectsFollowerIds: idsByObject(fieldsOf(answer).projectsFollowers) ?? Table(),
});
