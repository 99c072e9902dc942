import { hailRegex, mentionRegex } from "@/models/chat/text/markdownEntities";
import { NotificationType } from "@/models/notifications/notificationEnums";
import type { Data } from "./Data";
import { createLinkId, type Message, type Project } from "./entities";
import { getCardFollowerIds } from "./followers";
import type { NewNotification } from "./notifications";
import { findProject } from "./spaces";

/** Creates the notifications about a message, but not more than one for each user. */
export function createMessageNotifications(
  data: Data,
  message: Message,
): readonly NewNotification[] {
  const { id, containerType, containerId: where, content } = message;
  const space = findProject(data, where);
  if (!space) return [];
  const isCard = containerType === "task";
  const people = data.filter("projectPerson", { projectId: space.id }).map(({ userId }) => userId);
  const levelOf = (userId: string) =>
    isCard ? "all" : getChatNotificationLevel(data, userId, space);

  const named = extractMentions(content, mentionRegex);
  const hails = extractMentions(content, hailRegex);
  const isForAll = hails.includes("space") || hails.includes("channel");
  const called = people.filter(
    (userId) => isForAll || (hails.includes("here") && data.onlineUserIds.has(userId)),
  );
  const others = (isCard ? getCardFollowerIds(data, where) : people).filter(
    (userId) => levelOf(userId) === "all",
  );
  const told = new Set<string>();
  const tell = (type: NotificationType, userIds: readonly string[]) => {
    const to = userIds.filter((userId) => !told.has(userId) && levelOf(userId) !== "nothing");
    to.forEach((userId) => told.add(userId));
    return { type, to, where, names: { messageId: id, messageValue: content } };
  };
  return [
    tell(NotificationType.USER_MENTIONED, named),
    tell(NotificationType.HAIL_MENTIONED, called),
    tell(
      isCard ? NotificationType.TASK_MESSAGE_SENT : NotificationType.CONVERSATION_MESSAGE_SENT,
      others,
    ),
  ];
}

/** Returns the ids or words in a text's mentions, such as "here" for "<!here>". */
const extractMentions = (content: string, marks: RegExp) =>
  content.match(marks)?.map((mark) => mark.slice(2, -1)) ?? [];

/** By default, users are notified of mentions in spaces, and of all messages in conversations. */
const getChatNotificationLevel = (data: Data, userId: string, { id, projectType }: Project) =>
  data.get("chatNotificationSettings", createLinkId(id, userId))?.chatNotificationSettingsType ??
  (projectType === "project" ? "onlyMentions" : "all");
