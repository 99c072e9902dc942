import { EntityType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { defineRecord, field, oneOf, text } from "@/store/records";
import { notificationsActions } from "./actions";
import { ChatNotificationSettingsType } from "./notificationEnums";

const ChatNotificationSetting = defineRecord({
  objectId: field(text, ""),
  chatNotificationSettingsType: field(oneOf(ChatNotificationSettingsType)),
});

function createChatSettingAction({ body }: EntityActivity) {
  const { objectId, chatNotificationSettingsType } = ChatNotificationSetting.from(body);
  return notificationsActions.onUpdateChatNotificationSettings(
    objectId,
    chatNotificationSettingsType,
  );
}

export const notificationsFeedHandlers = {
  [EntityType.CHAT_NOTIFICATION_SETTINGS]: {
    INSERT: createChatSettingAction,
    UPDATE: createChatSettingAction,
  },
} satisfies FeedHandlers;
