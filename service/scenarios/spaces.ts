import { ORDER_INTERVAL } from "@/models/cards/orderValues";
import type { Data } from "../Data";
import { createLinkId, type Project, type ProjectRole, type Task } from "../entities";
import { setEstimatedEffort } from "../extensions";
import { addProject, join } from "../spaces";
import { idOf } from "./ids";

/** The cards of a board, by the name of their list. */
export type Board = Readonly<Record<string, readonly DemoCard[]>>;

interface DemoSpace extends Partial<Project> {
  readonly workspace: string;
  readonly name: string;
  readonly people: Readonly<Record<string, ProjectRole>>;
  readonly followers?: readonly string[];
  readonly board: Board;
}

/** Data from which a demo card is created. Refers to users and tags by name. */
export interface DemoCard {
  readonly name: string;
  readonly description?: string;
  /** Names of the assigned users. They also follow the card. */
  readonly people?: readonly string[];
  readonly followers?: readonly string[];
  readonly tags?: readonly string[];
  /** Start date, in days from today. `due` is also in days from today. */
  readonly start?: number;
  readonly due?: number;
  readonly progress?: number;
  readonly effort?: number;
  readonly isArchived?: boolean;
  /** Names of the checklist items. A name that begins with "x " is a checked item. */
  readonly checklist?: readonly string[];
  readonly reactions?: Readonly<Record<string, string>>;
}

/**
 * Adds a space with its lists and cards. The list "Ideas" in the space "Website" has the id
 * `idOf("Website Ideas")`. The card "Map" has the id `idOf("Map")`.
 */
export function addSpace(
  data: Data,
  { workspace, people, followers = [], board, ...fields }: DemoSpace,
) {
  const project = addProject(data, {
    id: idOf(fields.name),
    organizationId: idOf(workspace),
    projectType: "project",
    ...fields,
  });
  for (const [person, role] of Object.entries(people)) join(data, project, idOf(person), role);
  for (const userId of followers.map(idOf)) {
    const id = createLinkId(project.id, userId);
    data.insert("projectFollower", { id, projectId: project.id, userId });
  }
  addBoard(data, project.id, fields.name, board);
}

function addBoard(data: Data, projectId: string, spaceName: string, board: Board) {
  Object.entries(board).forEach(([name, cards], place) => {
    const taskListId = idOf(`${spaceName} ${name}`);
    const order = computeOrder(place);
    data.insert("taskList", { id: taskListId, projectId, name, order, isArchived: false });
    cards.forEach((card, row) =>
      addCard(data, { projectId, taskListId, order: computeOrder(row) }, card),
    );
  });
}

function addCard(
  data: Data,
  place: Pick<Task, "projectId" | "taskListId" | "order">,
  { name, description = "", progress = 0, isArchived = false, ...more }: DemoCard,
) {
  const taskId = idOf(name);
  const people = (more.people ?? []).map(idOf);
  data.insert("task", {
    ...place,
    id: taskId,
    name,
    description,
    creatorId: idOf("anna"),
    status: progress === 100 ? "complete" : "incomplete",
    progress,
    isArchived,
    startDate: more.start === undefined ? null : daysFromNow(more.start, 9),
    dueDate: more.due === undefined ? null : daysFromNow(more.due, 17),
    sourceMessageId: null,
  });
  for (const userId of people) {
    data.insert("taskPerson", {
      id: createLinkId(taskId, userId),
      taskId,
      userId,
      role: "assignee",
    });
  }
  for (const userId of new Set([...people, ...(more.followers ?? []).map(idOf)])) {
    data.insert("taskFollower", { id: createLinkId(taskId, userId), taskId, userId });
  }
  for (const tagId of (more.tags ?? []).map(idOf)) {
    data.insert("taskTags", { id: createLinkId(taskId, tagId), taskId, tagId });
  }
  (more.checklist ?? []).forEach((text, row) =>
    data.insert("checklistItem", {
      id: idOf(`${name} ${row}`),
      taskId,
      name: text.replace(/^x /, ""),
      order: computeOrder(row),
      isChecked: text.startsWith("x "),
    }),
  );
  for (const [person, emojiCode] of Object.entries(more.reactions ?? {})) {
    const userId = idOf(person);
    const id = createLinkId(taskId, userId);
    data.insert("extensionDataTaskVotingReaction", { id, taskId, userId, emojiCode });
  }
  if (more.effort) setEstimatedEffort(data, taskId, more.effort);
}

const computeOrder = (place: number) => (place + 1) * ORDER_INTERVAL;

function daysFromNow(days: number, hour: number): number {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date.setHours(hour, 0, 0, 0);
}
