type Listener<Args extends unknown[]> = (...args: Args) => void;

interface Entry {
  readonly listener: Listener<never>;
  readonly isOnce: boolean;
}

/** Calls listeners when an event occurs. `Events` maps event names to the listeners' arguments. */
export class EventEmitter<Events extends { [Name in keyof Events]: unknown[] }> {
  private readonly entries = new Map<keyof Events, readonly Entry[]>();

  readonly on = <Name extends keyof Events>(event: Name, listener: Listener<Events[Name]>) =>
    this.add(event, { listener, isOnce: false });

  readonly once = <Name extends keyof Events>(event: Name, listener: Listener<Events[Name]>) =>
    this.add(event, { listener, isOnce: true });

  readonly off = <Name extends keyof Events>(event: Name, listener: Listener<Events[Name]>) =>
    this.keep(event, (entry) => entry.listener !== listener);

  readonly removeListener = this.off;

  readonly removeAllListeners = () => this.entries.clear();

  /** Calls the listeners that exist when the event is sent. Returns whether there are any. */
  readonly emit = <Name extends keyof Events>(event: Name, ...args: Events[Name]): boolean => {
    const entries = this.entriesOf(event);
    for (const entry of entries) {
      if (entry.isOnce) this.keep(event, (other) => other !== entry);
      (entry.listener as Listener<Events[Name]>)(...args);
    }
    return entries.length > 0;
  };

  private add(event: keyof Events, entry: Entry) {
    this.entries.set(event, [...this.entriesOf(event), entry]);
  }

  private keep(event: keyof Events, isKept: (entry: Entry) => boolean) {
    this.entries.set(event, this.entriesOf(event).filter(isKept));
  }

  private entriesOf(event: keyof Events) {
    return this.entries.get(event) ?? [];
  }
}
