import { randomUUID } from "node:crypto";
import type { Context } from "node:vm";
import type { PhonePlatform } from "@/platform/phone";
import { createIdentityToken } from "../identityToken";
import { copyToApp, copyToAppAsync } from "./runtime";

type NativeModule = Record<string, unknown>;

interface Animation {
  readonly toValue?: number;
  /** -1 for an endless animation. */
  readonly iterations?: number;
}

/** Native modules that the simulated device lacks. The app works without them. */
const missingModules = ["NativePerformanceCxx", "EXDevLauncher", "ExpoUpdates", "ExpoGo"];

const iosWindow = { width: 390, height: 844, scale: 3, fontScale: 1 };
const androidWindow = { width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480 };
const reactNativeVersion = { major: 0, minor: 86, patch: 3 };

/** Creates the native modules. Functions missing here return a promise that resolves to null. */
export function createModules(
  app: Context,
  phone: PhonePlatform,
  storage: Map<string, string>,
  own: Readonly<Record<string, NativeModule>>,
) {
  const make = (value: unknown) => copyToApp(app, value);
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

  const known: Readonly<Record<string, NativeModule>> = {
    NativeMicrotasksCxx: { queueMicrotask },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: () => void) => app["setTimeout"](run) as unknown,
      cancelIdleCallback: clearTimeout,
    },
    PlatformConstants: constants({ isTesting: false, reactNativeVersion, Version: 34 }),
    DeviceInfo: constants({
      Dimensions:
        phone === "android"
          ? { windowPhysicalPixels: androidWindow, screenPhysicalPixels: androidWindow }
          : { window: iosWindow, screen: iosWindow },
    }),
    SourceCode: constants({ scriptURL: "file:///app" }),
    I18nManager: constants({ isRTL: false, localeIdentifier: "en_US" }),
    StatusBarManager: constants({ HEIGHT: 24 }),
    Appearance: { getColorScheme: () => "light" },
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,
    PlatformLocalStorage: simulateStorage(storage, make),
    ExponentConstants: { manifest: null },
    ExpoCrypto: { randomUUID },
    ExpoAppleAuthentication: simulateAppleSignIn((value) => copyToAppAsync(app, value)),
    ExpoFontLoader: { getLoadedFonts: () => make([]) },
    ...own,
  };

  const modules = new Map<string, NativeModule>();
  return (name: string) => {
    if (missingModules.includes(name)) return null;
    // For feature flags, return undefined, so that React Native uses its defaults.
    const response = () =>
      name.endsWith("FeatureFlagsCxx") ? undefined : copyToAppAsync(app, null);
    const module = modules.get(name) ?? addMissingFunctions(known[name] ?? {}, response);
    modules.set(name, module);
    return module;
  };
}

/** Adds a function for each name that the module lacks. */
const addMissingFunctions = (module: NativeModule, response: () => unknown): NativeModule =>
  new Proxy(module, {
    get(_, name) {
      if (typeof name === "symbol" || ["then", "toJSON", "default"].includes(name))
        return undefined;
      // Don't use an arrow function here, because the app calls some of these functions with `new`.
      return (module[name] ??= function () {
        return name === "getConstants" ? {} : response();
      });
    },
  });

function simulateStorage(entries: Map<string, string>, make: (value: unknown) => unknown) {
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
function simulateAppleSignIn(response: (value: unknown) => unknown) {
  let fullName: object = { givenName: "Zoe", familyName: "Marsh" };
  const identity = {
    user: "zoe",
    identityToken: createIdentityToken("zoe"),
    authorizationCode: "code",
  };
  return {
    requestAsync() {
      const told = response({ ...identity, fullName });
      fullName = { givenName: null, familyName: null };
      return told;
    },
    getCredentialStateAsync: () => response(1),
  };
}
