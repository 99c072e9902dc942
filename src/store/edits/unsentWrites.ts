import { promiseOf } from "@/client/Callback";
import type { ServiceRequest } from "@/client/HttpAgent";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { fieldsOf, isObject, listOf, text, type Reader } from "@/store/records";

/** Under which the device keeps what was not sent when the app ended. */
const KEY = "unsentWrites";

/** How long it keeps a change that may undo those of others, in milliseconds: for a trip to work. */
const LIFE_OF_CHANGE = 3_600_000;

export interface KeptRequest extends ServiceRequest {
  /** From when on it is too old to go out; left out where it never is. */
  readonly expiresAt?: number;
}

/** What this person has written, and no answer has come to. What can't be read or is too old is lost. */
export async function readUnsentWrites(
  userId: string,
  tellLoss: (error: unknown) => void,
): Promise<readonly KeptRequest[]> {
  try {
    const stored = await promiseOf(localStorage.getItem, KEY);
    const { owner, requests } = fieldsOf(stored && JSON.parse(stored));
    const kept = owner === userId ? (listOf(request)(requests) ?? []) : [];
    const valid = kept.filter(({ expiresAt = Infinity }) => expiresAt > Date.now());
    if (valid.length < kept.length) tellLoss(new Error("Unsent for too long"));
    return valid;
  } catch (error) {
    tellLoss(error);
    return [];
  }
}

const request: Reader<KeptRequest> = (value) =>
  isObject(value) && text(value.method) && text(value.target)
    ? (value as object as KeptRequest)
    : undefined;

export function storeUnsentWrites(owner: string, requests: readonly KeptRequest[]) {
  const isStored =
    requests.length > 0
      ? promiseOf(localStorage.setItem, KEY, JSON.stringify({ owner, requests }))
      : promiseOf(localStorage.removeItem, KEY);
  isStored.catch(reportError);
}

/**
 * What makes or deletes something may go out a day later. A change would by then undo what others have
 * done, unless nobody else has seen yet what it changes.
 */
export function keptOf(
  request: ServiceRequest,
  unsent: readonly ServiceRequest[],
): KeptRequest | undefined {
  const { method, target } = request;
  if (method === "GET") return undefined;
  const isChange = method === "PATCH" || target.endsWith("/moveAllTasks");
  const isKnownToOthers = !unsent.some((one) => one.method === "PUT" && one.target === target);
  return isChange && isKnownToOthers
    ? { ...request, expiresAt: Date.now() + LIFE_OF_CHANGE }
    : request;
}
