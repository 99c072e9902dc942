import { randomUUID } from "node:crypto";
import type { Context } from "node:vm";
import type { Phone } from "@/platform/phone";
import { identityToken } from "../identityToken";
import { toApp, toAppLater } from "./runtime";

type Module = Record<string, unknown>;

interface Animation {
  readonly toValue?: number;
  /** -1 for an endless animation. */
  readonly iterations?: number;
}

/** Native modules that the simulated device lacks. The app works without them. */
const absent = ["NativePerformanceCxx", "EXDevLauncher", "ExpoUpdates", "ExpoGo"];

const window = { width: 390, height: 844, scale: 3, fontScale: 1 };
const windowPhysicalPixels = { width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480 };
const reactNativeVersion = { major: 0, minor: 86, patch: 3 };

/** Creates the native modules. Functions that are not defined here return a promise of null. */
export function createModules(
  app: Context,
  phone: Phone,
  storage: Map<string, string>,
  own: Readonly<Record<string, Module>>,
) {
  const make = (value: unknown) => toApp(app, value);
  const constants = (value: object) => ({ getConstants: () => make(value) });

  /** Ends each animation immediately, unless it is endless. */
  const animations = {
    startAnimatingNode(
      _id: number,
      _node: number,
      { toValue, iterations }: Animation,
      end: (result: unknown) => void,
    ) {
      if (iterations !== -1) app["setTimeout"](() => end(make({ finished: true, value: toValue })));
    },
  };

  const known: Readonly<Record<string, Module>> = {
    NativeMicrotasksCxx: { queueMicrotask },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: () => void) => app["setTimeout"](run) as unknown,
      cancelIdleCallback: clearTimeout,
    },
    PlatformConstants: constants({ isTesting: false, reactNativeVersion, Version: 34 }),
    DeviceInfo: constants({
      Dimensions:
        phone === "android"
          ? { windowPhysicalPixels, screenPhysicalPixels: windowPhysicalPixels }
          : { window, screen: window },
    }),
    SourceCode: constants({ scriptURL: "file:///app" }),
    I18nManager: constants({ isRTL: false, localeIdentifier: "en_US" }),
    StatusBarManager: constants({ HEIGHT: 24 }),
    Appearance: { getColorScheme: () => "light" },
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,
    PlatformLocalStorage: createStorage(storage, make),
    ExponentConstants: { manifest: null },
    ExpoCrypto: { randomUUID },
    ExpoAppleAuthentication: createApple((value) => toAppLater(app, value)),
    ExpoFontLoader: { getLoadedFonts: () => make([]) },
    ...own,
  };

  const modules = new Map<string, Module>();
  return (name: string) => {
    if (absent.includes(name)) return null;
    // For feature flags, return undefined, so that React Native uses its defaults.
    const answer = () => (name.endsWith("FeatureFlagsCxx") ? undefined : toAppLater(app, null));
    const module = modules.get(name) ?? withAnswers(known[name] ?? {}, answer);
    modules.set(name, module);
    return module;
  };
}

/** Adds a function for each name that the module lacks. */
const withAnswers = (module: Module, answer: () => unknown): Module =>
  new Proxy(module, {
    get(_, name) {
      if (typeof name === "symbol" || ["then", "toJSON", "default"].includes(name))
        return undefined;
      // Don't use an arrow function here, because the app calls some of these with `new`.
      return (module[name] ??= function () {
        return name === "getConstants" ? {} : answer();
      });
    },
  });

function createStorage(entries: Map<string, string>, make: (value: unknown) => unknown) {
  type Tell = (error: null, found?: unknown) => void;
  const later = (tell: Tell, found?: unknown) => setImmediate(() => tell(null, found));
  return {
    multiGet: (keys: string[], tell: Tell) =>
      later(tell, make(keys.map((key) => [key, entries.get(key) ?? null]))),
    multiSet(pairs: [string, string][], tell: Tell) {
      for (const [key, value] of pairs) entries.set(key, value);
      later(tell);
    },
    multiRemove(keys: string[], tell: Tell) {
      for (const key of keys) entries.delete(key);
      later(tell);
    },
  };
}

/** Simulates Apple's sign-in, which returns the user's name only the first time. */
function createApple(answer: (value: unknown) => unknown) {
  let fullName: object = { givenName: "Zoe", familyName: "Marsh" };
  const identity = { user: "zoe", identityToken: identityToken("zoe"), authorizationCode: "code" };
  return {
    requestAsync() {
      const told = answer({ ...identity, fullName });
      fullName = { givenName: null, familyName: null };
      return told;
    },
    getCredentialStateAsync: () => answer(1),
  };
}
