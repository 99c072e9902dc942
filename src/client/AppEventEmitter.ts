import type { PushData } from "@/platform/pushMessages";
import { AppEventType } from "./appEnums";
import { EventEmitter } from "./EventEmitter";

/** Argument of an `ALERT` event, with only the fields that listeners read. */
export interface AlertEvent {
  readonly actionResult: {
    readonly humanMessage: { readonly kind: string; readonly text: string };
    /** A new alert replaces the previous one with the same topic. */
    readonly topic?: string;
  };
}

/** Arguments of each event. Header buttons send the last three events to their screens. */
type AppEvents = {
  [AppEventType.PUSH_NOTIFICATION_CLICKED]: [notification: PushData];
  [AppEventType.APP_RECONNECTED]: [];
  [AppEventType.APP_REFRESH]: [];
  [AppEventType.ALERT]: [alert: AlertEvent];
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
