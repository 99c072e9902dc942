import { AppEventType } from "./appEnums";
import type { AppEventEmitter } from "./AppEventEmitter";

/** Notifies the app when the live feed has reconnected. */
export class ReconnectHandler {
  /**
   * Time in milliseconds until a web client reloads its page for a new version. Random, so that not
   * all clients reload at once.
   */
  readonly refreshTimeout = 1000 * (5 + Math.floor(Math.random() * 26));

  constructor(private readonly events: AppEventEmitter) {}

  readonly onReconnect = () => this.events.emit(AppEventType.APP_RECONNECTED);
}
