import { promiseOf } from "@/client/Callback";
import type { ServiceRequest } from "@/client/HttpAgent";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { asObject, isObject, listOf, text, type Reader } from "@/store/records";

/** Storage key for queued writes. If the app ends early, they are sent after the next start. */
const UNSENT_WRITES_STORAGE_KEY = "unsentWrites";

/** Stored changes are discarded after this time. They could overwrite newer ones by other users. */
const STORED_CHANGE_LIFETIME_MS = 3_600_000;

export interface StoredRequest extends ServiceRequest {
  /** Time after which the request is too old to be sent. Undefined if it never expires. */
  readonly expiresAt?: number;
}

/** Returns a user's stored writes. Calls `reportLoss` if any have expired or can't be read. */
export async function readUnsentWrites(
  userId: string,
  reportLoss: (error: unknown) => void,
): Promise<readonly StoredRequest[]> {
  try {
    const stored = await promiseOf(localStorage.getItem, UNSENT_WRITES_STORAGE_KEY);
    const { owner, requests } = asObject(stored && JSON.parse(stored));
    const kept = owner === userId ? (listOf(request)(requests) ?? []) : [];
    const valid = kept.filter(({ expiresAt = Infinity }) => expiresAt > Date.now());
    if (valid.length < kept.length) reportLoss(new Error("Unsent for too long"));
    return valid;
  } catch (error) {
    reportLoss(error);
    return [];
  }
}

const request: Reader<StoredRequest> = (value) =>
  isObject(value) && text(value.method) && text(value.target)
    ? (value as object as StoredRequest)
    : undefined;

export function storeUnsentWrites(owner: string, requests: readonly StoredRequest[]) {
  const storing =
    requests.length > 0
      ? promiseOf(
          localStorage.setItem,
          UNSENT_WRITES_STORAGE_KEY,
          JSON.stringify({ owner, requests }),
        )
      : promiseOf(localStorage.removeItem, UNSENT_WRITES_STORAGE_KEY);
  storing.catch(reportError);
}

/**
 * Returns the request to store on the device, or undefined for a fetch. Only changes to objects on
 * the service expire, because they could overwrite newer changes by other users.
 */
export function toStoredRequest(
  request: ServiceRequest,
  unsent: readonly ServiceRequest[],
): StoredRequest | undefined {
  const { method, target } = request;
  if (method === "GET") return undefined;
  const isChange = method === "PATCH" || target.endsWith("/moveAllTasks");
  const isOnService = !unsent.some((one) => one.method === "PUT" && one.target === target);
  return isChange && isOnService
    ? { ...request, expiresAt: Date.now() + STORED_CHANGE_LIFETIME_MS }
    : request;
}
