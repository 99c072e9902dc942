import { getContext, setContext } from "redux-saga/effects";
import type { CallbackMethod } from "@/client/Callback";
import type { AnyAction } from "@/store/actions";
import { onSignOutSuccess } from "@/store/app/actions";
import { batchActions } from "@/store/batchActions";
import { call, cps, delay, put, race, spawn, take, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { editsActions } from "./actions";
import { keepPlaceInNews, queuedNews } from "./news";
import { outbox, type SentEdit, type WriteOptions } from "./outbox";

const PATIENCE = 5000;

/** News wait for half a second before they reach the store. */
const ECHO_PATIENCE = 1000;

interface EditOptions {
  /** If the step fails, the changes go again. */
  readonly isTakenBack?: boolean;
}

/**
 * Shows changes at once, while the step tells the service of them: until that is over, nothing older
 * that the service says undoes them. As the members of a batch, they wake no workflow.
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

/** The second half of it, for an edit that has been shown for a while. */
export function* sendEdit<Result>(
  editId: string,
  changes: readonly AnyAction[],
  step: () => Workflow<Result>,
  { isTakenBack }: EditOptions = {},
): Workflow<Result> {
  yield* put(editsActions.onSend(editId, queuedNews()));
  const rememberAccepted = keepPlaceInNews(batchActions(changes));
  const edit: SentEdit = { id: editId };
  let isAccepted = false;
  try {
    yield setContext({ edit });
    const result = yield* step();
    isAccepted = result !== false; // as a tracked request says it
    // What had arrived before may have been changed by others since.
    if (isAccepted && !edit.hadArrived) rememberAccepted();
    return result;
  } finally {
    // Older news may still come, but not after the feed has told of this edit, too.
    if (isAccepted) yield* spawn(endAfterEcho, edit);
    else yield* put(editsActions.onEnd(editId, isTakenBack));
  }
}

function* endAfterEcho({ id, hadArrived }: SentEdit): Workflow {
  yield* race(delay(ECHO_PATIENCE), take(onSignOutSuccess));
  yield* put(editsActions.onEnd(id, false, hadArrived));
}

/** Before the person is gone, or the workspace: edits that wait go out, if the line allows it. */
export function* sendWaitingEdits(): Workflow {
  yield* releaseWaitingEdits();
  yield* race(call(outbox.settle), delay(PATIENCE));
}

/** Puts into the outbox what still waits for a newer edit. */
export function* releaseWaitingEdits(): Workflow {
  yield* put(editsActions.onSendWaiting());
  yield* delay(0); // they wake only now
}

/**
 * Calls an operation of the service that must not be lost: as `cps`, but it waits for the writes
 * before it, and for the connection. It fails only on what the service itself refuses.
 */
export const send = <Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  ...args: Args
): Workflow<Result> => sendInTurn(operation, args);

/** The same for how far the person has read: of those marks that wait, only the newest goes out. */
export const sendReadMark = <Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  ...args: Args
): Workflow<Result> => sendInTurn(operation, args, { isReadMark: true });

function* sendInTurn<Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  args: Args,
  options: WriteOptions = {},
): Workflow<Result> {
  // An edit goes out with its first write, also where several are made side by side.
  const edit = (yield getContext("edit")) as SentEdit | undefined;
  const isFirst = !edit?.hasWrite;
  if (edit) edit.hasWrite = true;
  return yield* cps(
    outbox.keeping(operation, { ...options, edit: isFirst ? edit : undefined }),
    ...args,
  );
}
