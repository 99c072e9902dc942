import { ORDER_INTERVAL } from "@/models/cards/orderValues";
import type { Data } from "../../Data";
import { linkId } from "../../entities";
import { hoursAgo } from "../chats";
import { idOf } from "../ids";
import { makePastChange } from "./makePastChange";

const userId = idOf("anna");
const ben = idOf("ben");
const startPage = idOf("New start page");
const brakes = idOf("Brakes in the rain");
const motors = idOf("Order 40 hub motors");
const party = idOf("Plan the launch party");
const marketing = idOf("Marketing");
const webSite = idOf("New web site");
const toDo = idOf("New web site To do");
const inProgress = idOf("New web site In progress");
const ideas = idOf("New web site Ideas");
const askForDates = idOf(
  "Five weeks to go. Please look at your cards and tell me if a date is wrong.",
);
const lastStep = idOf("New start page 4");
const newList = idOf("New web site Next year");
const photo = idOf("Rain.png");
const tomorrow = Date.now() + 20 * 3_600_000;

type TeamEvent = readonly [who: string, hoursAgo: number, work: (data: Data) => unknown];

/** Recent changes by other users. They create notifications of all types for Anna. */
const events: readonly TeamEvent[] = [
  ["gus", 200, (data) => data.update("user", idOf("gus"), { registrationStatus: "registered" })],
  ["mia", 76, (data) => data.update("task", startPage, { taskListId: inProgress })],
  ["sara", 70, (data) => data.update("project", webSite, { description: "Goes live in spring" })],
  ["sara", 69, (data) => data.update("project", marketing, { isPrivate: true })],
  ["sara", 68, (data) => data.update("project", marketing, { isPrivate: false })],
  ["ben", 60, (data) => addList(data, "Next year")],
  ["ben", 59, (data) => data.update("taskList", newList, { name: "After the launch" })],
  ["sara", 50, (data) => data.insert("projectPerson", { ...marketingMembership, role: "member" })],
  ["sara", 49, (data) => data.remove("projectPerson", marketingMembership.id)],
  ["mia", 48, (data) => data.insert("taskPerson", { ...startPageAssignment, role: "assignee" })],
  ["mia", 47, (data) => data.remove("taskPerson", startPageAssignment.id)],
  ["ben", 46, (data) => addIdea(data, "Tell customers where their bike is")],
  ["adam", 30, (data) => data.update("task", motors, { dueDate: tomorrow })],
  ["tom", 25.5, (data) => addIdea(data, "Look at the dates of all cards", askForDates)],
  ["sara", 24, (data) => data.update("task", party, { status: "incomplete", progress: 75 })],
  ["sara", 23, (data) => data.update("task", party, { status: "complete", progress: 100 })],
  ["tom", 7.5, (data) => data.update("task", brakes, { progress: 75 })],
  ["gus", 7, (data) => data.insert("taskAttachments", rainAttachment)],
  ["lena", 6, (data) => data.insert("checklistItemAssignee", lastStepAssignment)],
  ["lena", 5.5, (data) => data.remove("checklistItemAssignee", lastStepAssignment.id)],
  ["ben", 2.5, (data) => data.update("task", startPage, { progress: 75 })],
];

const marketingMembership = {
  id: linkId(marketing, ben),
  projectId: marketing,
  userId: ben,
};
const startPageAssignment = { id: linkId(startPage, userId), taskId: startPage, userId };
const rainAttachment = {
  id: linkId(brakes, photo),
  taskId: brakes,
  fileId: photo,
};
const lastStepAssignment = {
  id: linkId(lastStep, userId),
  checklistItemId: lastStep,
  userId,
};

/** Makes Anna follow some cards, so that she gets notifications when other users change them. */
export function followCards(data: Data) {
  for (const taskId of [startPage, brakes, motors]) {
    data.put("taskFollower", { id: linkId(taskId, userId), taskId, userId });
  }
}

export function addEvents(data: Data) {
  // Set the state from before the first two events. Otherwise, these events would change nothing.
  data.update("user", idOf("gus"), { registrationStatus: "pending" });
  data.update("task", startPage, { taskListId: toDo });
  for (const [who, hours, work] of events) makePastChange(data, who, hours, () => work(data));

  const organizationId = idOf("bikes");
  data.insert("notificationDisplay", {
    id: linkId(organizationId, userId),
    userId,
    organizationId,
    notificationCenterType: "ALL",
    displayedAt: hoursAgo(8),
  });
}

function addIdea(data: Data, name: string, sourceMessageId: string | null = null) {
  const order = ORDER_INTERVAL * (data.filter("task", { taskListId: ideas }).length + 1);
  data.insert("task", {
    id: idOf(name),
    projectId: webSite,
    taskListId: ideas,
    name,
    description: "",
    creatorId: ben,
    order,
    status: "incomplete",
    progress: 0,
    isArchived: false,
    startDate: null,
    dueDate: null,
    sourceMessageId,
  });
}

function addList(data: Data, name: string) {
  const lists = data.filter("taskList", { projectId: webSite });
  const order = ORDER_INTERVAL * (lists.length + 1);
  data.insert("taskList", {
    id: newList,
    projectId: webSite,
    name,
    order,
    isArchived: false,
  });
}
