import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { defineRecord, field, oneOf, text } from "@/store/records";
import { notificationsActions } from "./actions";
import { ChatNotificationSettingsType } from "./notificationEnums";

const ChatLevel = defineRecord({
  objectId: field(text, ""),
  chatNotificationSettingsType: field(oneOf(ChatNotificationSettingsType)),
});

function setChatLevel({ body }: EntityActivity) {
  const { objectId, chatNotificationSettingsType } = ChatLevel.from(body);
  return notificationsActions.onUpdateChatNotificationSettings(
    objectId,
    chatNotificationSettingsType,
  );
}

export const notificationsFeed = {
  [EntityType.CHAT_NOTIFICATION_SETTINGS]: { INSERT: setChatLevel, UPDATE: setChatLevel },
} satisfies FeedRows;
