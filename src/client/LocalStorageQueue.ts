import { promiseOf, passToCallback, type Callback } from "./Callback";
import type { LocalStorage } from "./localStorage";

const QUEUE_STORAGE_KEY = "__kx3_tracker_queue";

/** Maximum number of stored events. The oldest are deleted if a device is offline for weeks. */
const MAX_STORED_EVENTS = 1000;

/** Keeps unsent events on the device, oldest first. Calls must not overlap, or changes are lost. */
export class LocalStorageQueue<Event extends { readonly id: string }> {
  constructor(private readonly storage: LocalStorage) {}

  readonly push = (event: Event, callback: Callback<void>) =>
    passToCallback(
      callback,
      this.change((events) => [...(events ?? []), event].slice(-MAX_STORED_EVENTS)),
    );

  /** Calls back with null if no event was ever stored. */
  readonly getAll = (callback: Callback<readonly Event[] | null>) =>
    passToCallback(callback, this.read());

  readonly remove = (done: Event | readonly Event[], callback: Callback<void>) => {
    const ids = new Set([done].flat().map(({ id }) => id));
    passToCallback(
      callback,
      this.change((events) => events?.filter(({ id }) => !ids.has(id)) ?? null),
    );
  };

  private async read() {
    const text = await promiseOf(this.storage.getItem, QUEUE_STORAGE_KEY);
    return text === null ? null : (JSON.parse(text) as readonly Event[] | null);
  }

  private async change(edit: (events: readonly Event[] | null) => readonly Event[] | null) {
    const events = edit(await this.read());
    await promiseOf(this.storage.setItem, QUEUE_STORAGE_KEY, JSON.stringify(events));
  }
}
