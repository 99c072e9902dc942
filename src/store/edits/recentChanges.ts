import type { AnyAction } from "@/store/actions";
import { editsActions } from "./actions";

interface RecentChange {
  readonly action: AnyAction;
  /** ID of the edit. Undefined for other changes. */
  readonly editId?: string;
  /** Time when the change arrived, or when the edit was sent or accepted (`performance.now()`). */
  time: number;
  /** Whether this is an edit that the service has not accepted yet. */
  isPending?: boolean;
  /** Whether this is a feed message that is still buffered, and so not in the store yet. */
  isBuffered?: boolean;
}

/** Time in milliseconds for which changes are remembered. It is longer than any request takes. */
const MAX_CHANGE_AGE_MS = 60_000;

/** Recent changes, in the order in which the service has probably applied them. */
let recentChanges: RecentChange[] = [];
let nextCleanupTime = 0;
let feedLossCount = 0;

/**
 * Remembers a change for one minute. A response to a request that was sent before the change does
 * not contain it, and would revert it. So the change is reapplied after such a response.
 */
export const rememberChange = (action: AnyAction) => addChange({ action, time: performance.now() });

/** Remembers a buffered feed message. Call the returned function when the store receives it. */
export function rememberBufferedChange(action: AnyAction): () => void {
  const buffered: RecentChange = { action, time: performance.now(), isBuffered: true };
  addChange(buffered);
  return () => {
    buffered.isBuffered = false;
  };
}

/** Returns the feed messages in `changes` that are still buffered. */
export const getBufferedChanges = (changes = recentChanges): ReadonlySet<AnyAction> =>
  new Set(changes.flatMap(({ action, isBuffered }) => (isBuffered ? action : [])));

/** Remembers an edit that is being sent. Call the returned function when the service accepts it. */
export function rememberSentEdit(editId: string, action: AnyAction): () => void {
  const edit: RecentChange = { editId, action, time: performance.now(), isPending: true };
  addChange(edit);
  return () => {
    edit.time = performance.now();
    edit.isPending = false;
  };
}

/**
 * Moves an edit to the end of the recent changes, because the service will apply it last. Call this
 * when the outbox sends the edit after a delay.
 */
export function markEditAsNewest(editId: string) {
  const edit = recentChanges.find((one) => one.editId === editId);
  if (!edit) return;
  edit.time = performance.now();
  recentChanges = [...recentChanges.filter((one) => one !== edit), edit];
}

function addChange(one: RecentChange) {
  const now = performance.now();
  // Clean up at most once a second, because thousands of changes may arrive at once.
  if (now >= nextCleanupTime) {
    recentChanges = recentChanges.filter(
      ({ time, isPending }) => isPending || now - time < MAX_CHANGE_AGE_MS,
    );
    nextCleanupTime = now + 1000;
  }
  recentChanges.push(one);
}

/**
 * Returns the changes to apply again after a response, because the response may lack them. These
 * are the first change that arrived after the request was sent, and all later ones in the list.
 * For each edit, also returns `onSend`, which marks the edit as newer than the response. A pending
 * edit needs only this action, because its changes are still visible.
 */
export function getChangesToReapply(requestTime: number): readonly AnyAction[] {
  const first = recentChanges.findIndex(({ time }) => time >= requestTime);
  if (first < 0) return [];
  return recentChanges.flatMap(({ action, editId, isPending, isBuffered }, index) => {
    if (index < first || isBuffered) return [];
    // Use a copy. If the original was buffered when an edit was sent, `combineDomainReducers` would
    // treat it as older than this edit.
    const change = { ...action };
    if (!editId) return change;
    const mark = editsActions.onSend(editId, getBufferedChanges(recentChanges.slice(0, index)));
    return isPending ? mark : [mark, change];
  });
}

/**
 * Call this when the feed is connected again. Forgets the changes received so far: new responses
 * contain the missed updates, and reapplying older changes would revert these updates.
 */
export function handleFeedRestored() {
  feedLossCount += 1;
  recentChanges = recentChanges.filter(({ isPending }) => isPending);
}

/** Returns how often the feed has reconnected. If this changes during a fetch, fetch again. */
export const getFeedLossCount = () => feedLossCount;

/** Forgets all changes. Call this when the user signs out or leaves the workspace. */
export const clearRecentChanges = () => {
  recentChanges = [];
};
