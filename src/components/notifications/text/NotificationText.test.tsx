import { screen } from "@testing-library/react-native";
import { usersActions } from "@/models/accounts/users/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationType as Type } from "@/models/notifications/notificationEnums";
import { projectsActions } from "@/models/spaces/projects/actions";
import { renderWithState } from "../../../../test/renderWithState";
import { NotificationText } from "./NotificationText";

const people = [
  { id: "anna", firstName: "Anna", lastName: "Nowak" },
  { id: "mia", firstName: "Mia", lastName: "Larsen" },
  { id: "gus", firstName: "Gus", lastName: "Tremblay" },
];
const space = { projectId: "space", projectValue: "Site", projectType: "project" };
const list = { ...space, taskListId: "list", taskListValue: "To do" };
const card = { ...list, taskId: "card", taskValue: "Map" };
const messageData = { messageId: "m", messageValue: "Hello" };

/** Returns data for an edit notification. `changes` has the old and new value of each property. */
const createEditData = (changes: Readonly<Record<string, readonly [unknown, unknown]>>) => ({
  changedProps: Object.entries(changes).map(([propertyName, [old, value]]) => ({
    propertyName,
    old,
    new: value,
  })),
});
const march5 = new Date(2027, 2, 5, 17);

test.each<readonly [sentence: string, Type, data: object]>([
  ["Mia Larsen created new card Map on To do in Site", Type.TASK_CREATED, card],
  [
    "Mia Larsen added your message on To do",
    Type.TASK_CREATED,
    { ...card, ...messageData, taskSourceMessageId: "m", taskSourceMessageOwnerId: "anna" },
  ],
  ["Mia Larsen created new list To do in Site", Type.TASK_LIST_CREATED, list],
  ["Mia Larsen added you as assignee to card Map in Site", Type.USER_ASSIGNED_TO_TASK, card],
  ["Mia Larsen invited you to the public space Site", Type.USER_ADDED_TO_PROJECT, space],
  [
    "Mia Larsen removed Gus Tremblay from space Site",
    Type.USER_REMOVED_FROM_PROJECT,
    { ...space, userId: "gus" },
  ],
  [
    "Mia Larsen assigned you to checklist item Draw in card Map in Site",
    Type.USER_ASSIGNED_TO_CHECKLIST_ITEM,
    { ...card, checklistItemId: "i", checklistItemValue: "Draw" },
  ],
  [
    "Mia Larsen commented on card Map in Site:",
    Type.TASK_MESSAGE_SENT,
    { ...card, ...messageData },
  ],
  [
    "Mia Larsen mentioned you on card Map in Site:",
    Type.USER_MENTIONED,
    { ...card, ...messageData },
  ],
  [
    "Mia Larsen mentioned you in space Site:",
    Type.HAIL_MENTIONED,
    { ...space, ...messageData, messageValue: { ops: [{ insert: "Hello\n" }] } },
  ],
  [
    "Mia Larsen mentioned you in conversation Gus Tremblay:",
    Type.USER_MENTIONED,
    { ...messageData, projectId: "chat" },
  ],
  [
    "Mia Larsen mentioned you in space private space:",
    Type.USER_MENTIONED,
    { ...messageData, projectId: "unknown", projectValue: "Secret" },
  ],
  ["NOTIFICATION TEXT", Type.GLOBAL, {}],
  [
    "Mia Larsen archived card Map on To do in Site",
    Type.TASK_UPDATED,
    { ...card, ...createEditData({ progress: [0, 100], isArchived: [false, true] }) },
  ],
  [
    "Mia Larsen archived space Site",
    Type.PROJECT_UPDATED,
    { ...space, ...createEditData({ status: ["exists", "archived"] }) },
  ],
  [
    "Mia Larsen changed card progress into 50% on Map in Site",
    Type.TASK_UPDATED,
    { ...card, ...createEditData({ order: [1, 2], progress: [0, 50] }) },
  ],
  [
    "Mia Larsen uncompleted a card Map in Site",
    Type.TASK_UPDATED,
    { ...card, ...createEditData({ progress: [100, 0], status: ["complete", "incomplete"] }) },
  ],
  [
    "Mia Larsen completed a card Map in Site",
    Type.TASK_UPDATED,
    { ...card, ...createEditData({ progress: [50, 100] }) },
  ],
  [
    "Mia Larsen moved card Map to To do in Site",
    Type.TASK_UPDATED,
    { ...card, ...createEditData({ order: [1, 2] }) },
  ],
  [
    "Mia Larsen moved list To do in Site",
    Type.TASK_LIST_UPDATED,
    { ...list, ...createEditData({ order: [1, 2] }) },
  ],
  [
    "Mia Larsen moved space Site",
    Type.PROJECT_UPDATED,
    { ...space, ...createEditData({ order: [1, 2] }) },
  ],
  [
    "Mia Larsen made Site public",
    Type.PROJECT_UPDATED,
    { ...space, ...createEditData({ isPrivate: [true, false] }) },
  ],
  [
    "Mia Larsen set the due date to Mar 5, Mia Larsen changed the name to A map of the gard... to card Map in Site",
    Type.TASK_UPDATED,
    {
      ...card,
      ...createEditData({
        dueDate: [null, march5.getTime()],
        name: ["Map", "A map of the garden"],
      }),
    },
  ],
  [
    "Mia Larsen removed the start date from card Map in Site",
    Type.TASK_UPDATED,
    { ...card, ...createEditData({ startDate: [march5.toISOString(), null] }) },
  ],
  [
    "Mia Larsen changed the color list To do in Site",
    Type.TASK_LIST_UPDATED,
    { ...list, ...createEditData({ color: ["red", "blue"] }) },
  ],
])("shows the notification: %s", (sentence, notificationType, data) => {
  renderWithState(<NotificationText notificationId="n" />, [
    ...people.map(usersActions.onCreateUser),
    usersActions.setCurrentUserId("anna"),
    projectsActions.onCreateProjectData({ id: "space", name: "Site" }),
    projectsActions.onCreateProjectPeopleIds("space", ["anna"]),
    projectsActions.onCreateProjectData({ id: "chat", projectType: "direct-chat" }),
    projectsActions.onCreateProjectPeopleIds("chat", ["anna", "gus"]),
    notificationsActions.onBatchNotificationsData([
      { id: "n", notificationType, actorId: "mia", data: { userId: "anna", ...data } },
    ]),
  ]);
  screen.getByText(sentence);
  expect(screen.queryByText("Hello") !== null).toBe("messageId" in data);
});

test("keeps a notification in left-to-right order when it begins with an Arabic name", () => {
  const data = { ...space, ...createEditData({ order: [1, 2] }) };
  renderWithState(<NotificationText notificationId="n" />, [
    usersActions.onCreateUser({ id: "omar", firstName: "عمر", lastName: "" }),
    projectsActions.onCreateProjectData({ id: "space", name: "Site" }),
    notificationsActions.onBatchNotificationsData([
      { id: "n", notificationType: Type.PROJECT_UPDATED, actorId: "omar", data },
    ]),
  ]);
  expect(screen.getByText("\u200eعمر moved space Site")).toBeVisible();
});
