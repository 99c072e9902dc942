import { promiseOf, tell, type Callback } from "./Callback";
import type { LocalStorage } from "./localStorage";

const KEY = "__kx3_tracker_queue";

/** Events that wait on the device, oldest first. Its operations must not overlap. */
export class LocalStorageQueue<Event extends { readonly id: string }> {
  constructor(private readonly storage: LocalStorage) {}

  readonly push = (event: Event, callback: Callback<void>) =>
    tell(
      callback,
      this.change((events) => [...(events ?? []), event]),
    );

  /** Gives null when nothing was ever stored. */
  readonly getAll = (callback: Callback<readonly Event[] | null>) => tell(callback, this.read());

  readonly remove = (event: Event, callback: Callback<void>) =>
    tell(
      callback,
      this.change((events) => events?.filter(({ id }) => id !== event.id) ?? null),
    );

  private async read() {
    const text = await promiseOf(this.storage.getItem, KEY);
    return text === null ? null : (JSON.parse(text) as readonly Event[] | null);
  }

  private async change(edit: (events: readonly Event[] | null) => readonly Event[] | null) {
    const events = edit(await this.read());
    await promiseOf(this.storage.setItem, KEY, JSON.stringify(events));
  }
}
