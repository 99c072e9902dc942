import { randomUuid } from "@/platform/randomUuid";
import { promiseOf, tell, type Callback } from "./Callback";
import { createLocalStorage } from "./localStorage";
import { reportError } from "./reportError";

const KEY = "sessionId";

/** Returns the id of this installation for usage events, and creates it on first use. */
export const getSessionId = (callback: Callback<string>) => tell(callback, readOrCreate());

async function readOrCreate() {
  const { getItem, setItem } = createLocalStorage();
  const stored = await promiseOf(getItem, KEY).catch(reportError);
  if (stored) return stored;
  const sessionId = randomUuid();
  promiseOf(setItem, KEY, sessionId).catch(reportError);
  return sessionId;
}
