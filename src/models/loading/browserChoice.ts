import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { appActions } from "@/store/app/actions";
import { cps, put, type Workflow } from "@/store/effects";

/** Storage key for the user's choice to continue in a browser that is not supported. */
const BROWSER_CHOICE_STORAGE_KEY = "doUserWantToUseNotSupportedBrowser";

export function* loadBrowserChoice(): Workflow {
  try {
    const stored = yield* cps(localStorage.getItem, BROWSER_CHOICE_STORAGE_KEY);
    const decision = Boolean(stored && JSON.parse(stored));
    yield* put(appActions.onSetDoUserWantToUseNotSupportedBrowser(decision));
  } catch (error) {
    reportError(error);
  }
}

export function* saveBrowserChoice({
  payload: { decision },
}: ReturnType<typeof appActions.onSetDoUserWantToUseNotSupportedBrowser>): Workflow {
  yield* cps(localStorage.setItem, BROWSER_CHOICE_STORAGE_KEY, JSON.stringify(decision));
}
