import { AppEventType } from "./appEnums";
import type { AppEventEmitter } from "./AppEventEmitter";

/** Notifies the app when the live feed has reconnected. */
export class ReconnectHandler {
  /** Milliseconds until a web client reloads for a new version. Random, to spread the reloads. */
  readonly refreshTimeout = 1000 * (5 + Math.floor(Math.random() * 26));

  constructor(private readonly events: AppEventEmitter) {}

  readonly onReconnect = () => this.events.emit(AppEventType.APP_RECONNECTED);
}
