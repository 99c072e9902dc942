import { AppEventType } from "./appEnums";
import { EventEmitter } from "./EventEmitter";

/** Each event with what it carries; the last three are told by a header's button to its screen. */
type AppEvents = {
  [AppEventType.PUSH_NOTIFICATION_CLICKED]: [notification: unknown];
  [AppEventType.APP_RECONNECTED]: [];
  [AppEventType.APP_REFRESH]: [];
  [AppEventType.ALERT]: [action: unknown];
  [AppEventType.OPEN_CARD_COMMENTS]: [];
  [AppEventType.FOCUS_MESSAGE_INPUT]: [];
  [AppEventType.REMOVE_PROJECT_MEMBER]: [member: { projectId: string; userId: string }];
  [AppEventType.CARD_RESIZED]: [];
  [AppEventType.DISPOSE_MEET]: [];
  SaveProfileSettings: [];
  ChangePassword: [];
  InviteUserEvent: [];
};

export class AppEventEmitter extends EventEmitter<AppEvents> {}
