import { promiseOf } from "@/client/Callback";
import type { ServiceRequest } from "@/client/HttpAgent";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { fieldsOf, isObject, listOf, text, type Reader } from "@/store/records";

/** Under which the device keeps what was not sent when the app ended. */
const KEY = "unsentWrites";

/** What this person has written, and no answer has come to. A text that can't be read is lost. */
export async function readUnsentWrites(
  userId: string,
  tellLoss: (error: unknown) => void,
): Promise<readonly ServiceRequest[]> {
  try {
    const stored = await promiseOf(localStorage.getItem, KEY);
    const { owner, requests } = fieldsOf(stored && JSON.parse(stored));
    return owner === userId ? (listOf(request)(requests) ?? []) : [];
  } catch (error) {
    tellLoss(error);
    return [];
  }
}

const request: Reader<ServiceRequest> = (value) =>
  isObject(value) && text(value.method) && text(value.target)
    ? (value as object as ServiceRequest)
    : undefined;

export function storeUnsentWrites(owner: string, requests: readonly ServiceRequest[]) {
  const isStored =
    requests.length > 0
      ? promiseOf(localStorage.setItem, KEY, JSON.stringify({ owner, requests }))
      : promiseOf(localStorage.removeItem, KEY);
  isStored.catch(reportError);
}

/**
 * What makes or deletes something may go out a day later. A change would undo what others have done
 * meanwhile, unless nobody else has seen yet what it changes.
 */
export function outlastsTheApp(
  { method, target }: ServiceRequest,
  unsent: readonly ServiceRequest[],
): boolean {
  if (method === "GET") return false;
  const isChange = method === "PATCH" || target.endsWith("/moveAllTasks");
  return !isChange || unsent.some((one) => one.method === "PUT" && one.target === target);
}
