/** Whether the app is in the foreground ("active") or in the background. */
export type AppStateName = "active" | "background";

type Emit = (name: string, value: object) => void;

export function simulateAppState(start: AppStateName, emit: Emit) {
  let place = start;
  const state = () => ({ app_state: place });
  return {
    modules: {
      AppState: {
        // The app reads this while it starts, when it is not in the foreground yet.
        getConstants: () => ({ initialAppState: "background" }),
        getCurrentAppState: (tell: (now: object) => void) => setImmediate(() => tell(state())),
      },
    },
    isActive: () => place === "active",
    moveTo: (next: AppStateName) => {
      place = next;
      emit("appStateDidChange", state());
    },
  };
}
