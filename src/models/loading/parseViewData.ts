import { Map as Table } from "immutable";
import {
  defineRecord,
  entity,
  field,
  fieldsOf,
  flag,
  listOf,
  number,
  tableOf,
  text,
} from "../../store/records";
import { groupEntries } from "../../store/tables";
import { getTaskRecordFromRestResponse } from "../cards/tasks/Task";
import { parseObjectPeople } from "./people";
import type {
  ChecklistsData,
  ConversationViewData,
  ListsData,
  ProjectViewData,
  TasksData,
} from "./viewData";

const idsByObject = tableOf(listOf(text));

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

function sortCards(cards: ReturnType<typeof readCards>): TasksData {
  return {
    tasksData: Table(cards.map((card) => [card.id, card])),
    tasksOrderByListId: groupByParent(
      cards.map(({ id, taskListId = "", order = 0 }) => [taskListId, id, order]),
    ),
    listIdByTaskId: Table(cards.map(({ id, taskListId = "" }) => [id, taskListId])),
    projectIdsByTaskIds: Table(cards.map(({ id, projectId = "" }) => [id, projectId])),
  };
}

const List = defineRecord({
  name: field(text, ""),
  order: field(number, 0),
  isArchived: field(flag, false),
  projectId: field(text, ""),
});

export function normalizeListsDataFromAPI(lists: unknown): ListsData {
  const entries = requireEntities(lists, "lists").map(
    (list) => [list.id, List.make(List.read(list))] as const,
  );
  return {
    normalizedListsData: {
      names: Table(entries.map(([id, { name }]) => [id, name])),
      orders: Table(entries.map(([id, { order }]) => [id, order])),
      isArchivedStatuses: Table(entries.map(([id, { isArchived }]) => [id, isArchived])),
      projectIdsByListIds: Table(entries.map(([id, { projectId }]) => [id, projectId])),
    },
    listsOrderByProjectId: groupByParent(
      entries.map(([id, { projectId, order }]) => [projectId, id, order]),
    ),
  };
}

const BasicItem = defineRecord({ isChecked: field(flag, false), taskId: field(text, "") });

/** All that a board needs of the checklists: how many items there are, and how many are done. */
export function normalizeChecklistsItemsBasicDataFromAPI(items: unknown): ChecklistsData {
  const entries = requireEntities(items, "checklist items").map(
    (item) => [item.id, BasicItem.make(BasicItem.read(item))] as const,
  );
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
  const reactions = listOf((row) => Reaction.make(Reaction.read(row)))(rows) ?? [];
  return groupByParent(
    reactions.map(({ taskId, userId, emojiCode }) => [taskId, userId, emojiCode]),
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
