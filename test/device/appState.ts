/** Whether the person has the app before them, or it runs in the pocket. */
export type Place = "active" | "background";

type Emit = (name: string, value: object) => void;

export function createAppState(start: Place, emit: Emit) {
  let place = start;
  const state = () => ({ app_state: place });
  return {
    modules: {
      AppState: {
        // Read as the phone starts the app, whoever it starts that for.
        getConstants: () => ({ initialAppState: "background" }),
        getCurrentAppState: (tell: (now: object) => void) => setImmediate(() => tell(state())),
      },
    },
    isActive: () => place === "active",
    moveTo: (next: Place) => {
      place = next;
      emit("appStateDidChange", state());
    },
  };
}
