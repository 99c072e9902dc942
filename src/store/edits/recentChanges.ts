import type { AnyAction } from "@/store/actions";

interface RecentChange {
  readonly action: AnyAction;
  /** Time when the change arrived, from `performance.now()`. Undefined for a pending edit. */
  time?: number;
  /** Whether this is a feed message that is still buffered, and so not in the store yet. */
  isBuffered?: boolean;
}

/** Time in milliseconds for which changes are remembered. It is longer than any request takes. */
const MAX_CHANGE_AGE_MS = 60_000;

/** Recent changes, in the order in which the service has probably applied them. */
let changes: RecentChange[] = [];
let nextCleanupTime = 0;
let feedLossCount = 0;

/**
 * Remembers a change for one minute. A response to a request that was sent before the change does
 * not contain it, and would revert it. So the change is reapplied after such a response.
 */
export const rememberChange = (action: AnyAction) => addChange({ action, time: performance.now() });

/** Remembers a buffered feed message. Call the returned function when it reaches the store. */
export function rememberBufferedChange(action: AnyAction): () => void {
  const queued: RecentChange = { action, time: performance.now(), isBuffered: true };
  addChange(queued);
  return () => {
    queued.isBuffered = false;
  };
}

/** Returns the remembered feed messages that are still buffered. */
export const getBufferedChanges = (): ReadonlySet<AnyAction> =>
  new Set(changes.flatMap(({ action, isBuffered }) => (isBuffered ? action : [])));

/** Remembers an edit that is being sent. Call the returned function when the edit is accepted. */
export function rememberSentEdit(action: AnyAction): () => void {
  const edit: RecentChange = { action };
  addChange(edit);
  return () => {
    edit.time = performance.now();
    // The outbox sends the next edit only now, so pending edits are newer than all these changes.
    const isWaiting = ({ time }: RecentChange) => time === undefined;
    changes = [...changes.filter((one) => !isWaiting(one)), ...changes.filter(isWaiting)];
  };
}

function addChange(one: RecentChange) {
  const now = performance.now();
  // Clean up at most once a second, because thousands of changes may arrive at once.
  if (now >= nextCleanupTime) {
    changes = changes.filter(({ time = now }) => now - time < MAX_CHANGE_AGE_MS);
    nextCleanupTime = now + 1000;
  }
  changes.push(one);
}

/**
 * Returns the changes to reapply after the response to a request. These are the first change that
 * arrived after the request was sent, and all changes behind it in the list. Some of those arrived
 * before the request, but the first change would overwrite them.
 */
export function getChangesSince(requestTime: number): readonly AnyAction[] {
  const first = changes.findIndex(({ time = 0 }) => time >= requestTime);
  if (first < 0) return [];
  // Return copies: an edit may list the original actions as buffered, and so as older than itself.
  return changes
    .slice(first)
    .filter(({ time, isBuffered }) => time !== undefined && !isBuffered)
    .map(({ action }) => ({ ...action }));
}

/**
 * Call this when the feed is connected again. Forgets the changes received so far. New responses
 * contain the missed updates, and reapplying older changes would revert these.
 */
export function onFeedRestored() {
  feedLossCount += 1;
  changes = changes.filter(({ time }) => time === undefined);
}

/** Returns how often the feed was disconnected. If this changes, earlier responses are outdated. */
export const getFeedLossCount = () => feedLossCount;

/** Forgets all changes. Call this when the user signs out or leaves the workspace. */
export const forgetChanges = () => {
  changes = [];
};
