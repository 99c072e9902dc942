import { randomUUID } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { join, resolve } from "node:path";
import { Script } from "node:vm";
import { createLocalServiceConfig } from "@/client/Config";
import type { PhonePlatform } from "@/platform/phone";
import { until } from "../until";
import { simulateAppState, type AppStateName } from "./appState";
import { simulateFiles, type Files } from "./files";
import { createModules } from "./modules";
import { simulateConnectivity, simulateNetwork, type Cookie } from "./network";
import { simulatePushes, type Push, type Pushes } from "./pushes";
import { simulateRuntime, copyToApp, type Guard } from "./runtime";
import { findSwipedScreen, type SwipeStart } from "./swiping";
import { flattenViews, getText, type View } from "./View";
import { simulateViews } from "./views";

/** Simulated device that runs the built app. Only native code is replaced by mocks. */
export interface Device {
  /** Errors that the app has thrown or logged, and calls that would crash a real device. */
  readonly failures: readonly string[];
  readonly see: (text: string) => Promise<void>;
  /** Returns all texts on the screen, the frontmost first. */
  readonly texts: () => readonly string[];
  /** Presses the control with this label or text. If there are several, presses the frontmost. */
  readonly press: (name: string) => Promise<void>;
  /** Types at the end of the text in a field. */
  readonly type: (field: string, text: string) => Promise<void>;
  readonly textIn: (field: string) => Promise<string>;
  /** Presses the Return key in a text field. Only then does iOS autocorrect the last word. */
  readonly pressReturn: (field: string) => Promise<void>;
  /** Swipes to the right, as on iOS. Returns whether this has closed the screen. */
  readonly swipe: (start: SwipeStart) => boolean;
  /** Sets the file that the user picks when the app next opens the file picker. */
  readonly setPickedFile: (name: string, content: string) => void;
  readonly files: Files;
  /** Scrolls the list that contains this text. In a chat, a positive distance scrolls up. */
  readonly drag: (text: string, distance: number) => void;
  /** Returns how far a row is from the edge where its list starts. Chats start at the bottom. */
  readonly distanceOf: (text: string) => number;
  /** Ends all open requests with a timeout of the operating system. */
  readonly timeOutRequests: () => void;
  /** Moves the app to the background or to the foreground. */
  readonly moveTo: (place: AppStateName) => void;
  readonly pushes: Pushes;
  /** Closes the app's views, as Android may do, and reopens them by a tap on a push message. */
  readonly reopen: (tapped: Push) => Promise<void>;
  readonly stop: () => void;
  /** Ends the app, and starts it again on the same device. */
  readonly restart: (how?: StartOptions) => Device;
}

export interface StartOptions {
  /** "background" if iOS starts the app only for a push message. */
  readonly appState?: AppStateName;
  /** Push message that the user has tapped to open the app. */
  readonly tapped?: Push;
}

function loadAppScript(phone: PhonePlatform) {
  const folder = resolve(__dirname, "../../dist/phoneCode/_expo/static/js", phone);
  const [file = ""] = readdirSync(folder);
  return new Script(readFileSync(join(folder, file), "utf8"), { filename: `${phone}.js` });
}

/** Creates the data that stays on the device when the app ends. */
const createPersistentData = () => ({
  storage: new Map<string, string>(),
  cookies: new Map<string, Cookie>(),
  files: new Map() as Files,
  pushRegistration: { isActive: false },
});

/** Starts the app on a simulated device. By default, nothing is stored on the device yet. */
export function startDevice(
  phone: PhonePlatform,
  service: string,
  memory = createPersistentData(),
  { appState: place = "active", tapped }: StartOptions = {},
): Device {
  const failures: string[] = [];
  const report = (failure: unknown) =>
    void failures.push(String((failure as Error | null)?.stack ?? failure));
  let isRunning = true;
  const guard: Guard =
    (run) =>
    (...args) => {
      try {
        if (isRunning) run(...args);
      } catch (error) {
        report(error);
      }
    };

  const runtime = simulateRuntime(guard, (level, message) => level === "error" && report(message));
  const views = simulateViews(phone, report, (value) => copyToApp(runtime, value));
  type Callable = { emit: (name: string, value: unknown) => void };
  const callables: Record<string, () => Callable> = {};
  const emit = (name: string, value: unknown) =>
    callables["RCTDeviceEventEmitter"]?.().emit(name, copyToApp(runtime, value));
  const network = simulateNetwork(phone, memory.cookies, guard, emit);
  const connectivity = simulateConnectivity(phone, runtime, guard(emit));
  const appState = simulateAppState(place, emit);
  const files = simulateFiles(phone, memory.files, appState.isActive);
  const pushes = simulatePushes(phone, runtime, memory.pushRegistration, guard, appState.isActive);
  const getModule = createModules(runtime, phone, memory.storage, {
    ...network.modules,
    ...connectivity,
    ...appState.modules,
    ...files.modules,
    ...pushes.modules,
  });

  Object.assign(runtime, {
    __kx3_config: {
      ...createLocalServiceConfig(service),
      fcm: { androidChannelId: "vendaro" },
      sentryDSN: "https://key@crashes.test/1", // the crash reporter only starts with a DSN
    },
    __turboModuleProxy: getModule,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => getModule(String(name)) }),
    nativeFabricUIManager: views.renderer,
    RN$registerCallableModule: (name: string, get: () => Callable) => void (callables[name] = get),
    RN$handleException(error: unknown) {
      report(error);
      return true;
    },
  });
  const expoModules: ProxyHandler<object> = {
    get: (_, name) => (typeof name === "string" ? (getModule(name) ?? undefined) : undefined),
  };
  Object.assign(runtime["expo"] as object, {
    modules: new Proxy({}, expoModules),
    uuidv4: randomUUID,
  });
  loadAppScript(phone).runInContext(runtime);
  const registry = runtime["RN$AppRegistry"] as { runApplication: (...args: unknown[]) => void };
  const open = (by?: Push) => {
    // Report the tap before the app renders, as a real device does.
    if (by) pushes.open(by);
    registry.runApplication("main", { rootTag: 1, initialProps: {}, fabric: true });
  };
  open(tapped);

  /** Returns all views, the frontmost first. */
  const listViews = () =>
    flattenViews(views.getShown())
      .filter(({ name }) => name !== "RCTRawText")
      .reverse();
  const texts = () => listViews().flatMap((view) => (view.name === "RCTText" ? getText(view) : []));
  const find = async (what: string, matches: (view: View) => boolean) => {
    try {
      return await until(() => listViews().find(matches));
    } catch {
      throw new Error([`No ${what} among ${texts().join(" | ")}`, ...failures].join("\n"));
    }
  };
  const findField = (field: string) =>
    find(
      field,
      ({ name, props }) => name.includes("TextInput") && props["accessibilityLabel"] === field,
    );
  const { typing } = views;
  const nameOf = (view: View) => view.props["accessibilityLabel"] ?? getText(view);

  const stop = () => {
    isRunning = false;
    network.stop();
  };
  return {
    failures,
    texts,
    async see(text) {
      await find(text, (view) => getText(view).includes(text));
    },
    async press(name) {
      const view = await find(name, (candidate) => nameOf(candidate) === name);
      // Give each view its own position. The app ignores a quick second press at the same place.
      const place = { pageX: 100 * view.tag, pageY: 1 };
      const touch = { ...place, target: view.tag, identifier: 0, timestamp: 1 };
      const changed = { ...touch, changedTouches: [touch], targetTouches: [touch] };
      views.tell(view, "topTouchStart", { ...changed, touches: [touch] });
      views.tell(view, "topTouchEnd", { ...changed, touches: [] });
    },
    async type(field, text) {
      const view = await findField(field);
      views.tell(view, "topFocus", {});
      typing.type(view, text);
    },
    textIn: async (field) => typing.textIn(await findField(field)),
    async pressReturn(field) {
      const view = await findField(field);
      views.tell(view, "topSubmitEditing", { text: typing.textIn(view) });
      typing.correct(view);
      views.tell(view, "topEndEditing", { text: typing.textIn(view) });
      views.tell(view, "topBlur", {});
    },
    swipe(start) {
      const screen = findSwipedScreen(views.getShown(), start);
      if (screen) views.tell(screen, "topDismissed", { dismissCount: 1 });
      return screen !== undefined;
    },
    setPickedFile: files.pick,
    files: memory.files,
    drag: (text, distance) => views.scrolling.drag(views.getShown(), text, distance),
    distanceOf: (text) => views.scrolling.distanceOf(views.getShown(), text),
    timeOutRequests: network.timeOut,
    moveTo: appState.moveTo,
    pushes,
    async reopen(by) {
      (runtime["RN$stopSurface"] as (rootTag: number) => void)(1);
      await until(() => views.getShown().length === 0);
      await new Promise((goOn) => setTimeout(goOn, 10)); // lets timers of the closed views run
      open(by);
    },
    stop,
    restart(how) {
      stop();
      return startDevice(phone, service, memory, how);
    },
  };
}
