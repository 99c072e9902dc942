import { randomUuid } from "@/platform/randomUuid";
import { promiseOf, passToCallback, type Callback } from "./Callback";
import { createLocalStorage } from "./localStorage";
import { reportError } from "./reportError";

const INSTALLATION_ID_STORAGE_KEY = "sessionId";

/** Returns the id of this installation for usage events, and creates it on first use. */
export const getSessionId = (callback: Callback<string>) =>
  passToCallback(callback, loadInstallationId());

async function loadInstallationId() {
  const { getItem, setItem } = createLocalStorage();
  const stored = await promiseOf(getItem, INSTALLATION_ID_STORAGE_KEY).catch(reportError);
  if (stored) return stored;
  const sessionId = randomUuid();
  promiseOf(setItem, INSTALLATION_ID_STORAGE_KEY, sessionId).catch(reportError);
  return sessionId;
}
