import { promiseOf } from "@/client/Callback";
import type { ServiceRequest } from "@/client/HttpAgent";
import { reportError } from "@/client/reportError";
import { localStorage } from "@/client/serviceContainer";
import { asObject, isObject, listOf, text, type Reader } from "@/store/records";

/**
 * Storage key for the queued writes of the user who signed in last. If the app ends early, they are
 * sent after the next start.
 */
const UNSENT_WRITES_STORAGE_KEY = "unsentWrites";

/** Returns the storage key for the writes that are kept until an earlier user signs in again. */
const getEarlierUserKey = (userId: string) => `${UNSENT_WRITES_STORAGE_KEY}/${userId}`;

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
    const requests = await switchToUser(userId);
    const valid = requests.filter(({ expiresAt = Infinity }) => expiresAt > Date.now());
    if (valid.length < requests.length) reportLoss(new Error("Unsent for too long"));
    return valid;
  } catch (error) {
    reportLoss(error);
    return [];
  }
}

/**
 * Replaces the last user's stored writes with those of the user who has signed in, and returns the
 * new ones. The last user's writes stay on the device under another key.
 */
async function switchToUser(userId: string): Promise<readonly StoredRequest[]> {
  const ownKey = getEarlierUserKey(userId);
  const last = await readWrites(UNSENT_WRITES_STORAGE_KEY);
  const isSameUser = last.owner === userId;
  if (last.owner && !isSameUser) await keepUntilNextSignIn(last.owner, last.requests);
  const { requests } = isSameUser ? last : await readWrites(ownKey);
  if (!isSameUser && requests.length > 0)
    await storeWrites(UNSENT_WRITES_STORAGE_KEY, userId, requests);
  await promiseOf(localStorage.removeItem, ownKey);
  return requests;
}

/** Moves the last user's writes to another key, and makes all of them expire within an hour. */
async function keepUntilNextSignIn(owner: string, requests: readonly StoredRequest[]) {
  // Without an expiry time, a deletion could still be sent when this user signs in months later.
  const expiresAt = Date.now() + STORED_CHANGE_LIFETIME_MS;
  const expiring = requests.map((one) => ({ expiresAt, ...one }));
  await storeWrites(getEarlierUserKey(owner), owner, expiring);
  await promiseOf(localStorage.removeItem, UNSENT_WRITES_STORAGE_KEY);
}

async function readWrites(key: string) {
  const stored = await promiseOf(localStorage.getItem, key);
  const { owner, requests } = asObject(stored && JSON.parse(stored));
  return { owner: text(owner), requests: listOf(request)(requests) ?? [] };
}

const request: Reader<StoredRequest> = (value) =>
  isObject(value) && text(value.method) && text(value.target)
    ? (value as object as StoredRequest)
    : undefined;

/** Replaces the stored writes of the signed-in user. */
export function storeUnsentWrites(owner: string, requests: readonly StoredRequest[]) {
  storeWrites(UNSENT_WRITES_STORAGE_KEY, owner, requests).catch(reportError);
}

const storeWrites = (key: string, owner: string, requests: readonly StoredRequest[]) =>
  requests.length > 0
    ? promiseOf(localStorage.setItem, key, JSON.stringify({ owner, requests }))
    : promiseOf(localStorage.removeItem, key);

/** Deletes the stored writes of the user who signed in last. Returns whether there were any. */
export async function deleteUnsentWrites(): Promise<boolean> {
  const stored = await promiseOf(localStorage.getItem, UNSENT_WRITES_STORAGE_KEY).catch(
    reportError,
  );
  storeUnsentWrites("", []);
  return Boolean(stored);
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
