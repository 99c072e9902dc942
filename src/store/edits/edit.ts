import { getContext, setContext } from "redux-saga/effects";
import type { CallbackMethod } from "@/client/Callback";
import type { AnyAction } from "@/store/actions";
import { onSignOutSuccess } from "@/store/app/actions";
import { batchActions } from "@/store/batchActions";
import { call, cps, delay, put, race, spawn, take, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { editsActions } from "./actions";
import { rememberSentEdit, getBufferedChanges } from "./recentChanges";
import { outbox, type SentEdit, type WriteOptions } from "./outbox";

const SEND_TIMEOUT_MS = 5000;

/** Time in milliseconds that the feed message about an edit may take after the response. */
const ECHO_TIMEOUT_MS = 1000;

interface EditOptions {
  /** Whether to revert the changes if the service refuses them. Otherwise, they stay visible. */
  readonly revertOnFailure?: boolean;
}

/**
 * Shows changes immediately, and calls `step`, which sends them to the service. Until the service
 * has responded, older data from responses and feed messages does not overwrite the changes. Only
 * reducers receive the actions in `changes`, not workflows.
 */
export function* edit<Result>(
  changes: readonly AnyAction[],
  step: () => Workflow<Result>,
  options?: EditOptions,
): Workflow<Result> {
  const editId = generateUuid("edit");
  yield* put(editsActions.onShow(editId, changes));
  return yield* sendEdit(editId, changes, step, options);
}

/** Sends an edit whose changes are already visible. `step` makes the requests. */
export function* sendEdit<Result>(
  editId: string,
  changes: readonly AnyAction[],
  step: () => Workflow<Result>,
  { revertOnFailure }: EditOptions = {},
): Workflow<Result> {
  yield* put(editsActions.onSend(editId, getBufferedChanges()));
  const rememberAcceptedEdit = rememberSentEdit(editId, batchActions(changes));
  const edit: SentEdit = { id: editId };
  let isAccepted = false;
  try {
    yield setContext({ edit });
    const result = yield* step();
    isAccepted = result !== false; // `trackRequest` returns false after a failure
    // Don't reapply an edit if an earlier attempt had arrived: others may have changed the data.
    if (isAccepted && !edit.hadArrived) rememberAcceptedEdit();
    return result;
  } finally {
    // End an accepted edit only after a delay, because older feed messages may still arrive.
    if (isAccepted) yield* spawn(endEditAfterEcho, edit);
    else yield* put(editsActions.onEnd(editId, revertOnFailure));
  }
}

function* endEditAfterEcho({ id, hadArrived }: SentEdit): Workflow {
  yield* race(delay(ECHO_TIMEOUT_MS), take(onSignOutSuccess));
  yield* put(editsActions.onEnd(id, false, hadArrived));
}

/** Sends all debounced edits, and waits until the outbox is empty, but at most 5 seconds. */
export function* sendDebouncedEdits(): Workflow {
  yield* queueDebouncedEdits();
  yield* race(call(outbox.whenEmpty), delay(SEND_TIMEOUT_MS));
}

/** Moves all debounced edits to the outbox. */
export function* queueDebouncedEdits(): Workflow {
  yield* put(editsActions.onSendDebounced());
  yield* delay(0); // wait until the debouncing workflows have queued the edits
}

/**
 * Sends a write through the outbox: after all earlier writes, and again and again until the service
 * responds. Like `cps`, it returns the result. It throws only if the service refuses the write.
 */
export const send = <Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  ...args: Args
): Workflow<Result> => sendThroughOutbox(operation, args);

/** Like `send`, for a write that marks an object as read. Replaces a queued one for the object. */
export const sendMarkAsRead = <Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  ...args: Args
): Workflow<Result> => sendThroughOutbox(operation, args, { isMarkAsRead: true });

function* sendThroughOutbox<Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  args: Args,
  options: WriteOptions = {},
): Workflow<Result> {
  // An edit counts as sent when its first write is sent. So only connect the first write to it.
  const edit = (yield getContext("edit")) as SentEdit | undefined;
  const isFirst = !edit?.hasWrite;
  if (edit) edit.hasWrite = true;
  return yield* cps(
    outbox.toQueuedOperation(operation, { ...options, edit: isFirst ? edit : undefined }),
    ...args,
  );
}
