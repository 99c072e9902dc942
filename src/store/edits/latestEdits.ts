import type { Task } from "redux-saga";
import type { AnyAction, AnyActionCreator } from "@/store/actions";
import { delay, put, race, take, takeEvery, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { defaultDebounceTime } from "@/store/time";
import { editsActions } from "./actions";
import { sendEdit } from "./edit";

interface Edit<Fields> {
  readonly id: string;
  readonly fields: Fields;
  readonly ignoreDebounce?: boolean | undefined;
  /** Debounce time in milliseconds, if it differs from the default. */
  readonly debounceTimeout?: number;
}

interface LatestEditsOptions<Creator extends AnyActionCreator, Fields extends object> {
  readonly getEdit: (action: ReturnType<Creator>) => Edit<Fields>;
  /** Checks permission before the debounce time, because another workspace may be open after it. */
  readonly isAllowed?: (id: string) => Workflow<boolean>;
  /** Creates the action that changes the fields in the store. */
  readonly createShowAction: (id: string, fields: Fields) => AnyAction;
  /** Sends the fields of all edits since the last save. Returns false if the service refuses them. */
  readonly save: (id: string, fields: Fields) => Workflow<unknown>;
  /** Creates the action that stores whether any edit is still debounced. */
  readonly createIsWaitingAction?: (isWaiting: boolean) => AnyAction;
  /** Whether to revert an edit that the service refuses. */
  readonly revertOnFailure?: boolean;
}

/**
 * Shows each edit immediately, but saves it only after a pause without another edit of the same
 * object. All edits of the object since the last save are then sent together.
 */
export function* takeLatestEdits<Creator extends AnyActionCreator, Fields extends object>(
  creator: Creator,
  {
    getEdit,
    isAllowed,
    createShowAction,
    save,
    createIsWaitingAction,
    revertOnFailure = false,
  }: LatestEditsOptions<Creator, Fields>,
): Workflow<Task> {
  const debouncedEdits = new Map<string, { readonly editId: string; readonly fields: Fields }>();
  return yield* takeEvery(creator, function* (action) {
    const { id, fields, ignoreDebounce, debounceTimeout } = getEdit(action);
    if (isAllowed && !(yield* isAllowed(id))) return;
    const before = debouncedEdits.get(id);
    const edit = {
      editId: before?.editId ?? generateUuid("edit"),
      fields: { ...before?.fields, ...fields },
    };
    debouncedEdits.set(id, edit);
    const changes = [createShowAction(id, edit.fields)];
    yield* put(editsActions.onShow(edit.editId, changes));
    if (createIsWaitingAction) yield* put(createIsWaitingAction(true));
    if (!ignoreDebounce) yield* waitForDebounce(debounceTimeout);
    if (debouncedEdits.get(id) !== edit) return;
    debouncedEdits.delete(id);
    if (createIsWaitingAction) yield* put(createIsWaitingAction(debouncedEdits.size > 0));
    yield* sendEdit(edit.editId, changes, () => save(id, edit.fields), { revertOnFailure });
  });
}

/** Waits for the debounce time, or until the app must send all debounced edits immediately. */
export const waitForDebounce = (time = defaultDebounceTime) =>
  race(delay(time), take(editsActions.onSendDebounced));
