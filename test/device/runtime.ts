import { createContext, runInContext, type Context } from "node:vm";

/** Wraps a function of the app. Errors that the function throws are reported as failures. */
export type Guard = <Args extends unknown[]>(
  run: (...args: Args) => unknown,
) => (...args: Args) => void;

/** Creates the app's JavaScript context, with the globals that a device provides. */
export function simulateRuntime(guard: Guard, log: (level: string, message: unknown) => void) {
  const later = (run: (...args: unknown[]) => unknown, delay = 0, ...args: unknown[]) =>
    setTimeout(guard(run), delay, ...args).unref();
  const now = () => performance.now();
  const levels = ["trace", "debug", "log", "info", "warn", "error"];

  const app = createContext({
    console: Object.fromEntries(
      levels.map((level) => [level, (message: unknown) => log(level, message)]),
    ),
    nativeLoggingHook: (message: string, level: number) => level > 1 && log("error", message),
    setTimeout: later,
    setInterval: (run: () => unknown, delay: number) => setInterval(guard(run), delay).unref(),
    clearTimeout,
    clearInterval,
    requestAnimationFrame: (run: (time: number) => void) => later(() => run(now())),
    cancelAnimationFrame: clearTimeout,
    performance: { now },
    nativePerformanceNow: now,
    nativeRuntimeScheduler: createScheduler(later, now),
    TextEncoder,
    TextDecoder,
  });
  runInContext(removeNewFeaturesScript, app);
  runInContext(appGlobalsScript, app);
  return app;
}

/** Copies a value into the app's context, where checks such as `instanceof Array` then succeed. */
export const copyToApp = (app: Context, value: unknown) =>
  runInContext(`(${JSON.stringify(value)})`, app) as unknown;

/** Returns a promise, created in the app's context, that resolves to a copy of the value. */
export const copyToAppAsync = (app: Context, value: unknown) =>
  runInContext(`Promise.resolve(${JSON.stringify(value)})`, app) as unknown;

function createScheduler(later: (run: () => void) => unknown, now: () => number) {
  type Work = (isLate: boolean) => Work | null | undefined;
  interface Task {
    work: Work | null | undefined;
  }
  const run = (task: Task) => {
    task.work = task.work?.(false);
    if (task.work) later(() => run(task));
  };
  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_now: now,
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => undefined,
    unstable_scheduleCallback(_priority: number, work: Work) {
      const task: Task = { work };
      later(() => run(task));
      return task;
    },
    unstable_cancelCallback(task: Task) {
      task.work = null;
    },
  };
}

/** Removes features that Node has, but the JavaScript engine on devices lacks. */
const removeNewFeaturesScript = `
  for (const name of ["toSorted", "toReversed", "toSpliced", "with"]) delete Array.prototype[name];
  for (const name of ["union", "intersection", "difference"]) delete Set.prototype[name];
  for (const name of ["PluralRules", "ListFormat", "Segmenter", "DisplayNames"]) delete Intl[name];
  delete Object.groupBy;
  delete Map.groupBy;
  delete Array.fromAsync;
  delete Promise.withResolvers;
  delete globalThis.Iterator;
`;

/** Globals that must exist in the app's own context, because the app extends or compares them. */
const appGlobalsScript = `
  globalThis.global = globalThis.window = globalThis.self = globalThis;
  globalThis.HermesInternal = { hasPromise: () => true, getRuntimeProperties: () => ({}) };
  globalThis.RN$Bridgeless = true;
  globalThis.RN$enableMicrotasksInReactNative = true;
  globalThis.RN$LegacyInterop_UIManager_getConstants = () => ({});
  globalThis.RN$LegacyInterop_UIManager_getConstantsForViewManager = () => ({});

  class EventEmitter {
    addListener() { return { remove() {} }; }
    removeListener() {}
    removeAllListeners() {}
    emit() {}
    listenerCount() { return 0; }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  globalThis.expo = {
    EventEmitter, NativeModule, SharedObject, SharedRef,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    installOnUIRuntime() {},
  };

  // Nothing runs on the UI thread: its functions only return dummy values.
  const reference = () => ({ __serializableRef: true });
  const still = (answers) => new Proxy(answers, {
    get: (known, name) => known[name] ?? (typeof name === "string" ? reference : undefined),
  });
  globalThis.__workletsModuleProxy = still({ synchronizableGetBlocking: () => false });
  globalThis.__reanimatedModuleProxy = still({ getSettledUpdates: () => [] });
`;
