import { NotificationType } from "@/models/notifications/notificationEnums";
import { getUpdateSentence } from "./getUpdateSentence";
import type { Sentence } from "./SentenceView";
import type { SentencePhrases } from "./useSentencePhrases";

/** Returns the text of a notification as parts of a sentence, or null if its type has no text. */
export function getNotificationSentence(names: SentencePhrases): Sentence | null {
  const { userName, actor, person, targetAlias, target, item } = names;
  const { cardAlias, card, onList, spaceAlias, space, inSpace } = names;
  switch (names.type) {
    case NotificationType.TASK_CREATED:
    case NotificationType.TASK_LIST_CREATED:
      return names.isFromOwnMessage
        ? [` ${userName}`, "added your message", onList]
        : [userName, "created new", targetAlias, target, onList, inSpace];
    case NotificationType.TASK_UPDATED:
    case NotificationType.TASK_LIST_UPDATED:
    case NotificationType.PROJECT_UPDATED:
      return getUpdateSentence(names);

    case NotificationType.USER_ASSIGNED_TO_TASK:
      return [userName, "added", person, "as assignee to", cardAlias, card, inSpace];
    case NotificationType.USER_UNASSIGNED_FROM_TASK:
      return [userName, "removed", person, "from", cardAlias, card, inSpace];
    case NotificationType.USER_ADDED_TO_PROJECT:
      return [userName, "invited", person, "to the", names.spacePrivacy, spaceAlias, space];
    case NotificationType.USER_REMOVED_FROM_PROJECT:
      return [userName, "removed", person, "from", spaceAlias, space];
    case NotificationType.USER_ASSIGNED_TO_CHECKLIST_ITEM:
      return [actor, "assigned", person, "to checklist item", item, "in card", card, inSpace];
    case NotificationType.USER_REMOVED_FROM_CHECKLIST_ITEM_ASSIGNEES:
      return [actor, "removed", person, "from checklist item", item, "in card", card, inSpace];

    case NotificationType.TASK_MESSAGE_SENT:
      return [userName, "commented on", cardAlias, card, inSpace, ":"];
    case NotificationType.USER_MENTIONED:
    case NotificationType.HAIL_MENTIONED:
      return names.isOnCard
        ? [userName, "mentioned you on card", card, inSpace, ":"]
        : [userName, "mentioned you in", names.chatAlias, space, ":"];

    case NotificationType.FILE_ATTACHED_TO_TASK:
      return [userName, "attached", names.file, "to", cardAlias, card, inSpace];
    case NotificationType.DUE_DATE_REMINDER:
      return ["You have upcoming due date to", cardAlias, card];
    case NotificationType.INVITATION_JOINED:
      return [names.newcomer, "joined your WorkSpace using your shared link."];

    case NotificationType.CONVERSATION_MESSAGE_SENT: // the notification center never lists this type
    case NotificationType.GLOBAL:
    case null:
    case undefined:
      return null;
  }
}
