import type { PushData } from "@/platform/pushMessages";
import { AppEventType } from "./appEnums";
import { EventEmitter } from "./EventEmitter";

/** What is told of an alert; the action that has raised it carries more. */
export interface AlertEvent {
  readonly actionResult: {
    readonly humanMessage: { readonly kind: string; readonly text: string };
    /** A newer alert on the same topic takes the place of this one. */
    readonly topic?: string;
  };
}

/** Each event with what it carries; the last three are told by a header's button to its screen. */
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
