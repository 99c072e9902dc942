type Listener<Args extends unknown[]> = (...args: Args) => void;

/** Tells listeners of named events; `Events` gives the arguments of each. */
export class EventEmitter<Events extends { [Name in keyof Events]: unknown[] }> {
  private readonly listeners = new Map<keyof Events, Listener<never>[]>();

  readonly on = <Name extends keyof Events>(event: Name, listener: Listener<Events[Name]>) => {
    this.listeners.set(event, [...this.listenersOf(event), listener]);
  };

  readonly once = <Name extends keyof Events>(event: Name, listener: Listener<Events[Name]>) => {
    const first: Listener<Events[Name]> = (...args) => {
      this.off(event, first);
      listener(...args);
    };
    this.on(event, first);
  };

  readonly off = <Name extends keyof Events>(event: Name, listener: Listener<Events[Name]>) => {
    const others = this.listenersOf(event).filter((other) => other !== listener);
    this.listeners.set(event, others);
  };

  readonly removeListener = this.off;

  readonly removeAllListeners = () => this.listeners.clear();

  readonly listenerCount = (event: keyof Events) => this.listenersOf(event).length;

  /** Who stops listening while an event is told still hears it. */
  readonly emit = <Name extends keyof Events>(event: Name, ...args: Events[Name]) => {
    for (const listener of this.listenersOf(event)) listener(...args);
  };

  private listenersOf<Name extends keyof Events>(event: Name) {
    return (this.listeners.get(event) ?? []) as Listener<Events[Name]>[];
  }
}
