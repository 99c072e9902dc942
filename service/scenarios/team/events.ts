/*
 * Replays about a week of changes by other users on top of the finished demo spaces, so that Anna
 * finds notifications. The events are a table of user, age and change, and addEvents runs them
 * from oldest to newest through makePastChange. Later events build on earlier ones, such as
 * renaming a list that was just added. The spaces, cards, users and the chat message named below
 * must exist before, and followCards should run before addEvents.
 */
import { ORDER_INTERVAL } from "@/models/cards/orderValues";
import type { Data } from "../../Data";
import { createLinkId } from "../../entities";
import { hoursAgo } from "../chats";
import { idOf } from "../ids";
import { makePastChange } from "./makePastChange";

/**
 * This and the ids below are made from names, so each has to match the name in the boards, chats
 * or spaces exactly.
 */
const userId = idOf("anna");
const benId = idOf("ben");
const startPageId = idOf("New start page");
const brakesCardId = idOf("Brakes in the rain");
const motorsCardId = idOf("Order 40 hub motors");
const partyCardId = idOf("Plan the launch party");
const marketingSpaceId = idOf("Marketing");
const webSiteId = idOf("New web site");
const toDoListId = idOf("New web site To do");
const inProgressListId = idOf("New web site In progress");
const ideasListId = idOf("New web site Ideas");
const datesMessageId = idOf(
  "Five weeks to go. Please look at your cards and tell me if a date is wrong.",
);
/**
 * Checklist items are numbered from 0. The card is marked 3/5 in boards.ts, so its items run from
 * 0 to 4, and a shorter checklist would leave this id without an item.
 */
const lastChecklistItemId = idOf("New start page 4");
/**
 * Built like the list ids in addBoard, from the space and the first name of the list. The id stays
 * the same when a later event renames the list.
 */
const addedListId = idOf("New web site Next year");
const photoId = idOf("Rain.png");
/**
 * Computed once, when the module loads: 20 times 3,600,000 ms is 72,000,000 ms from then.
 */
const twentyHoursFromNow = Date.now() + 20 * 3_600_000;

type TeamEvent = readonly [who: string, hoursAgo: number, work: (data: Data) => unknown];

/** Recent changes by other users. They create notifications of all types for Anna. */
const events: readonly TeamEvent[] = [
  ["gus", 200, (data) => data.update("user", idOf("gus"), { registrationStatus: "registered" })],
  ["mia", 76, (data) => data.update("task", startPageId, { taskListId: inProgressListId })],
  ["sara", 70, (data) => data.update("project", webSiteId, { description: "Goes live in spring" })],
  ["sara", 69, (data) => data.update("project", marketingSpaceId, { isPrivate: true })],
  ["sara", 68, (data) => data.update("project", marketingSpaceId, { isPrivate: false })],
  ["ben", 60, (data) => addList(data, "Next year")],
  ["ben", 59, (data) => data.update("taskList", addedListId, { name: "After the launch" })],
  ["sara", 50, (data) => data.insert("projectPerson", { ...marketingMembership, role: "member" })],
  ["sara", 49, (data) => data.remove("projectPerson", marketingMembership.id)],
  ["mia", 48, (data) => data.insert("taskPerson", { ...startPageAssignment, role: "assignee" })],
  ["mia", 47, (data) => data.remove("taskPerson", startPageAssignment.id)],
  ["ben", 46, (data) => addIdea(data, "Tell customers where their bike is")],
  ["adam", 30, (data) => data.update("task", motorsCardId, { dueDate: twentyHoursFromNow })],
  ["tom", 25.5, (data) => addIdea(data, "Look at the dates of all cards", datesMessageId)],
  ["sara", 24, (data) => data.update("task", partyCardId, { status: "incomplete", progress: 75 })],
  ["sara", 23, (data) => data.update("task", partyCardId, { status: "complete", progress: 100 })],
  ["tom", 7.5, (data) => data.update("task", brakesCardId, { progress: 75 })],
  ["gus", 7, (data) => data.insert("taskAttachments", rainAttachment)],
  ["lena", 6, (data) => data.insert("checklistItemAssignee", lastStepAssignment)],
  ["lena", 5.5, (data) => data.remove("checklistItemAssignee", lastStepAssignment.id)],
  ["ben", 2.5, (data) => data.update("task", startPageId, { progress: 75 })],
];

/**
 * This constant and the next three may stand below `events` because the arrow functions there read
 * them only when addEvents runs. Used directly in the table, they would throw while the module
 * loads.
 */
const marketingMembership = {
  id: createLinkId(marketingSpaceId, benId),
  projectId: marketingSpaceId,
  userId: benId,
};
const startPageAssignment = { id: createLinkId(startPageId, userId), taskId: startPageId, userId };
const rainAttachment = {
  id: createLinkId(brakesCardId, photoId),
  taskId: brakesCardId,
  fileId: photoId,
};
const lastStepAssignment = {
  id: createLinkId(lastChecklistItemId, userId),
  checklistItemId: lastChecklistItemId,
  userId,
};

/** Makes Anna follow some cards, so that she gets notifications when other users change them. */
export function followCards(data: Data) {
  // Boards.ts assigns none of these three cards to Anna, so addCard does not make her a follower.
  // The party card needs no entry here, as it is assigned to her.
  for (const taskId of [startPageId, brakesCardId, motorsCardId]) {
    data.put("taskFollower", { id: createLinkId(taskId, userId), taskId, userId });
  }
}

export function addEvents(data: Data) {
  // Set the state from before the first two events. Otherwise, these events would change nothing.
  data.update("user", idOf("gus"), { registrationStatus: "pending" });
  // Boards.ts puts this card into `In progress`. It goes back to `To do` here so that the second
  // event really moves it.
  data.update("task", startPageId, { taskListId: toDoListId });
  // The order of the table matters: an entry must be inserted before the event that removes it,
  // and the party card is reopened before it is completed again.
  for (const [who, hours, work] of events) makePastChange(data, who, hours, () => work(data));

  // The same key must have been used for the workspace. With a display time 8 hours ago, the five
  // events from 7.5 to 2.5 hours are newer than Anna's last look, and the rest are older.
  const organizationId = idOf("bikes");
  data.insert("notificationDisplay", {
    id: createLinkId(organizationId, userId),
    userId,
    organizationId,
    notificationCenterType: "ALL",
    displayedAt: hoursAgo(8),
  });
}

function addIdea(data: Data, name: string, sourceMessageId: string | null = null) {
  // Counted before the insert, so the card goes to the end of the list. After the 11 ideas of the
  // website board, the first new one gets 12 times the interval and the next one 13 times.
  const order = ORDER_INTERVAL * (data.filter("task", { taskListId: ideasListId }).length + 1);
  data.insert("task", {
    id: idOf(name),
    projectId: webSiteId,
    taskListId: ideasListId,
    name,
    description: "",
    creatorId: benId,
    order,
    status: "incomplete",
    progress: 0,
    isArchived: false,
    startDate: null,
    dueDate: null,
    sourceMessageId,
  });
}

/**
 * The id is fixed and does not depend on `name`, so this works for one list. A second call would
 * use the same id again.
 */
function addList(data: Data, name: string) {
  const lists = data.filter("taskList", { projectId: webSiteId });
  const order = ORDER_INTERVAL * (lists.length + 1);
  data.insert("taskList", {
    id: addedListId,
    projectId: webSiteId,
    name,
    order,
    isArchived: false,
  });
}
