import { promiseOf } from "@/client/Callback";
import { isDevelopment } from "@/client/isDevelopment";
import type { NavigationState } from "@/client/NavigationService";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { appVersion } from "@/platform/appVersion";
import { isObject } from "@/store/records";
import { createInitialState } from "./FlowRouter";

/** Random in development builds, so that a restart does not reopen the last screens. */
const NAVIGATION_STATE_STORAGE_KEY = `navigationState_appVersion_${appVersion}${isDevelopment ? `_${Math.random()}` : ""}`;

export const saveNavigationState = (state: NavigationState) =>
  promiseOf(localStorage.setItem, NAVIGATION_STATE_STORAGE_KEY, JSON.stringify(state)).catch(
    reportError,
  );

/** Call this if a saved screen can't be rendered. Otherwise, the next start would open it again. */
export const deleteNavigationState = () =>
  promiseOf(localStorage.removeItem, NAVIGATION_STATE_STORAGE_KEY).catch(reportError);

/** Returns the saved state with the side menu closed, or null if there is none. */
export async function loadNavigationState() {
  const saved: unknown = JSON.parse(
    (await promiseOf(localStorage.getItem, NAVIGATION_STATE_STORAGE_KEY)) ?? "null",
  );
  const routes = parseCurrentStack(saved);
  return routes && createInitialState(routes);
}

/** Returns the routes of the current stack, or null if the saved value is invalid. */
function parseCurrentStack(saved: unknown): readonly object[] | null {
  if (!isObject(saved) || !Array.isArray(saved.routes)) return null;
  const routes: readonly unknown[] = saved.routes;
  const currentRoute = routes[Number(saved.index)];
  if (isObject(currentRoute) && currentRoute.state) return parseCurrentStack(currentRoute.state);
  return routes.every(isRoute) ? routes.map(({ name, params }) => ({ name, params })) : null;
}

const isRoute = (value: unknown): value is { readonly name: string; readonly params?: object } =>
  isObject(value) &&
  typeof value.name === "string" &&
  (value.params === undefined || isObject(value.params));
