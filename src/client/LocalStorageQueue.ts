import { promiseOf, tell, type Callback } from "./Callback";
import type { LocalStorage } from "./localStorage";

const KEY = "__kx3_tracker_queue";

/** Maximum number of stored events. The oldest are deleted if a device is offline for weeks. */
const MOST_EVENTS = 1000;

/**
 * Stores events on the device until they are sent, oldest first. Calls must not overlap, or changes
 * are lost.
 */
export class LocalStorageQueue<Event extends { readonly id: string }> {
  constructor(private readonly storage: LocalStorage) {}

  readonly push = (event: Event, callback: Callback<void>) =>
    tell(
      callback,
      this.change((events) => [...(events ?? []), event].slice(-MOST_EVENTS)),
    );

  /** Calls back with null if no event was ever stored. */
  readonly getAll = (callback: Callback<readonly Event[] | null>) => tell(callback, this.read());

  readonly remove = (done: Event | readonly Event[], callback: Callback<void>) => {
    const ids = new Set([done].flat().map(({ id }) => id));
    tell(
      callback,
      this.change((events) => events?.filter(({ id }) => !ids.has(id)) ?? null),
    );
  };

  private async read() {
    const text = await promiseOf(this.storage.getItem, KEY);
    return text === null ? null : (JSON.parse(text) as readonly Event[] | null);
  }

  private async change(edit: (events: readonly Event[] | null) => readonly Event[] | null) {
    const events = edit(await this.read());
    await promiseOf(this.storage.setItem, KEY, JSON.stringify(events));
  }
}
