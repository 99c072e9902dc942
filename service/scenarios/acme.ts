/*
 * Fills the workspace "Acme" with linked demo data. Tags and extensions come first, then spaces
 * with their boards, conversations, chat messages and finally notifications. Later steps refer to
 * earlier ones by idOf of a name or a message text, so a changed name or text must be changed in
 * each place that repeats it. The workspace and its members are expected to exist already.
 */
import { NotificationType } from "@/models/notifications/notificationEnums";
import type { Data } from "../Data";
import { createLinkId } from "../entities";
import { setCustomField } from "../extensions";
import { createNotifications } from "../notifications";
import { addConversation } from "../spaces";
import { hiring, mobileAppBoard, website } from "./boards";
import { addChatMessages, hoursAgo } from "./chats";
import { idOf } from "./ids";
import { addSpace } from "./spaces";

/**
 * The names double as the source of the tag ids, and the cards in the boards use the same names.
 */
const tags = {
  bug: "#FF693B",
  copy: "#47B9EA",
  design: "#838CFF",
  research: "#00D4A0",
  urgent: "#FF8C94",
};

/** Adds tags, spaces, chats and notifications to the workspace "Acme". */
export function fillAcme(data: Data) {
  const organizationId = idOf("acme");
  for (const [name, color] of Object.entries(tags)) {
    data.insert("tag", { id: idOf(name), organizationId, name, color });
  }
  for (const namespace of ["agile", "task-voting"]) {
    const extensionId = idOf(namespace);
    const id = createLinkId(organizationId, extensionId);
    data.insert("extensionInOrganization", { id, organizationId, extensionId, status: "exists" });
  }
  setCustomField(data, "agile", {
    targetType: "organization",
    targetId: organizationId,
    name: "enabledStatus",
    value: "all-spaces",
  });
  // The target is Mia's membership in Acme, not Mia as a user, so its id comes from "acme mia".
  // The value is the id of a user.
  setCustomField(data, "chat-with-me", {
    targetType: "user-in-organization",
    targetId: idOf("acme mia"),
    name: "inviterId",
    value: idOf("anna"),
  });

  addSpace(data, {
    workspace: "acme",
    name: "Website",
    description: "Everything that visitors see",
    people: { anna: "manager", adam: "member", mia: "member" },
    followers: ["anna", "mia"],
    board: website,
  });
  addSpace(data, {
    workspace: "acme",
    name: "Mobile app",
    color: "#57bec7",
    people: { adam: "manager", anna: "member", mia: "member", gus: "member" },
    board: mobileAppBoard,
  });
  // Mia and Gus are left out of this private space, which gives the data a space that some members
  // of Acme do not belong to.
  addSpace(data, {
    workspace: "acme",
    name: "Hiring",
    color: "#e94149",
    isPrivate: true,
    people: { anna: "manager", adam: "member" },
    board: hiring,
  });
  addSpace(data, {
    workspace: "acme",
    name: "Office move",
    color: "#f8c233",
    status: "archived",
    people: { anna: "manager", adam: "member", mia: "member" },
    board: { Done: [{ name: "Return the old keys", people: ["anna"], progress: 100 }] },
  });

  // The names of the members give each conversation its id, such as `idOf("anna mia")`.
  for (const people of ["anna mia", "anna adam", "anna gus", "anna adam mia"]) {
    // The order of the names matters for the id: "mia anna" would give another one than "anna
    // mia", which the chats and notifications below use.
    addConversation(data, organizationId, people.split(" ").map(idOf), idOf(people));
  }

  // addChatMessages finds the workspace of a chat through its container, so the spaces and
  // conversations must be there first.
  addChats(data);
  addNotifications(data);
}

function addChats(data: Data) {
  // The hours fall from line to line because messages are added oldest first. Each text must be
  // unique among the demo chats, since the id of a message is derived from it.
  addChatMessages(
    data,
    "project",
    "Website",
    ["mia", 50, "The new photos are here."],
    ["adam", 49, "Great! Which one goes on the *front page*?"],
    ["anna", 48, "Let us decide on Monday: https://photos.vendaro.test/front-page"],
    ["mia", 1, `<@${idOf("anna")}>  which photo do you like?`],
  );
  // A conversation is stored as a project, hence the type "project" with the name of a
  // conversation.
  addChatMessages(
    data,
    "project",
    "anna mia",
    ["anna", 27, "How was the workshop?"],
    ["mia", 26, "Good, I have a lot of notes :smile:"],
    ["anna", 25, "Show me tomorrow."],
    ["mia", 0.5, "Lunch at one?"],
  );
  // This is the name of a card on the Website board. The two must match to the letter, or the
  // messages belong to no card.
  addChatMessages(
    data,
    "task",
    "Contact form loses long messages",
    ["anna", 4, "From which length on?"],
    ["adam", 3, "Anything above 2,000 letters."],
  );
}

/** Adds notifications for Anna, who has not opened the notification center since the first one. */
function addNotifications(data: Data) {
  const [anna, adam, mia] = [idOf("anna"), idOf("adam"), idOf("mia")];
  createNotifications(data, {
    type: NotificationType.USER_ASSIGNED_TO_TASK,
    to: [anna],
    by: mia,
    where: idOf("New navigation for small screens"),
    at: hoursAgo(5),
    names: { userId: anna, userValue: "Anna Nowak" },
  });
  // The time and the text repeat Adam's last message in the chat of this card. The next two
  // notifications repeat messages from Mia in the same way.
  createNotifications(data, {
    type: NotificationType.TASK_MESSAGE_SENT,
    to: [anna],
    by: adam,
    where: idOf("Contact form loses long messages"),
    at: hoursAgo(3),
    names: createMessageData("Anything above 2,000 letters."),
  });
  createNotifications(data, {
    type: NotificationType.USER_MENTIONED,
    to: [anna],
    by: mia,
    where: idOf("Website"),
    at: hoursAgo(1),
    names: createMessageData(`<@${anna}>  which photo do you like?`),
  });
  createNotifications(data, {
    type: NotificationType.CONVERSATION_MESSAGE_SENT,
    to: [anna],
    by: mia,
    where: idOf("anna mia"),
    at: hoursAgo(0.5),
    names: createMessageData("Lunch at one?"),
  });

  const organizationId = idOf("acme");
  // Four hours ago lies between the first notification, at five hours, and the second, at three.
  // So one is older than the last look and three are newer.
  data.insert("notificationDisplay", {
    id: createLinkId(organizationId, anna),
    userId: anna,
    organizationId,
    notificationCenterType: "ALL",
    displayedAt: hoursAgo(4),
  });
  data.insert("chatNotificationSettings", {
    id: createLinkId(idOf("Mobile app"), anna),
    userId: anna,
    objectId: idOf("Mobile app"),
    chatNotificationSettingsType: "nothing",
  });
}

/**
 * Derives the id from the text, as addChatMessages does, so a notification points to the stored
 * message only while both texts are equal.
 */
const createMessageData = (content: string) => ({
  messageId: idOf(content),
  messageValue: content,
});
