import { hailRegex, mentionRegex } from "@/models/chat/text/markdownEntities";
import { NotificationType } from "@/models/notifications/notificationEnums";
import type { Data } from "./Data";
import { linkId, type Message, type Project } from "./entities";
import { cardFollowers } from "./followers";
import type { Notice } from "./notifications";
import { projectOf } from "./spaces";

/** Who hears of a message, each once: whom it names, whom it calls together, and the others there. */
export function noticesOfMessage(data: Data, message: Message): readonly Notice[] {
  const { id, containerType, containerId: where, content } = message;
  const space = projectOf(data, where);
  if (!space) return [];
  const isCard = containerType === "task";
  const people = data.filter("projectPerson", { projectId: space.id }).map(({ userId }) => userId);
  const levelOf = (userId: string) => (isCard ? "all" : chatLevelOf(data, userId, space));

  const named = wordsIn(content, mentionRegex);
  const hails = wordsIn(content, hailRegex);
  const isForAll = hails.includes("space") || hails.includes("channel");
  const called = people.filter(
    (userId) => isForAll || (hails.includes("here") && data.online.has(userId)),
  );
  const others = (isCard ? cardFollowers(data, where) : people).filter(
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

/** What stands in the marks of a text, as in "<!here>". */
const wordsIn = (content: string, marks: RegExp) =>
  content.match(marks)?.map((mark) => mark.slice(2, -1)) ?? [];

/** Where a person has set nothing, spaces tell of mentions alone, conversations of every message. */
const chatLevelOf = (data: Data, userId: string, { id, projectType }: Project) =>
  data.get("chatNotificationSettings", linkId(id, userId))?.chatNotificationSettingsType ??
  (projectType === "project" ? "onlyMentions" : "all");
