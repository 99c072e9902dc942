import { AppEventType } from "./appEnums";
import type { AppEventEmitter } from "./AppEventEmitter";

/** Tells the app that the live feed is back after a loss. */
export class ReconnectHandler {
  /** Spreads the reloads of many clients after a restart of the service, in milliseconds. */
  readonly refreshTimeout = 1000 * (5 + Math.floor(Math.random() * 26));

  constructor(private readonly events: AppEventEmitter) {}

  readonly onReconnect = () => this.events.emit(AppEventType.APP_RECONNECTED);
}
