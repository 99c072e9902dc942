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
  /** How long it waits for a newer one, where that is not the usual time. */
  readonly debounceTimeout?: number;
}

interface EditKind<Creator extends AnyActionCreator, Fields extends object> {
  readonly editOf: (action: ReturnType<Creator>) => Edit<Fields>;
  /** Asked as the edit is made: by the time it is sent, another workspace may be open. */
  readonly isAllowed?: (id: string) => Workflow<boolean>;
  /** The action that puts the fields into the store, and nothing else. */
  readonly show: (id: string, fields: Fields) => AnyAction;
  /** Gives false where the service has refused it. */
  readonly save: (id: string, fields: Fields) => Workflow<unknown>;
  /** The action that tells whether any edit still waits. */
  readonly tellWaiting?: (isWaiting: boolean) => AnyAction;
  /** What is refused goes again. */
  readonly isTakenBack?: boolean;
}

/**
 * Saves the edits of each object together, once no newer one has come for a while: a newer one takes
 * over the fields that wait.
 */
export function* takeLatestEdits<Creator extends AnyActionCreator, Fields extends object>(
  creator: Creator,
  { editOf, isAllowed, show, save, tellWaiting, isTakenBack = false }: EditKind<Creator, Fields>,
): Workflow<Task> {
  const waiting = new Map<string, { readonly editId: string; readonly fields: Fields }>();
  return yield* takeEvery(creator, function* (action) {
    const { id, fields, ignoreDebounce, debounceTimeout } = editOf(action);
    if (isAllowed && !(yield* isAllowed(id))) return;
    const before = waiting.get(id);
    const edit = {
      editId: before?.editId ?? generateUuid("edit"),
      fields: { ...before?.fields, ...fields },
    };
    waiting.set(id, edit);
    const changes = [show(id, edit.fields)];
    yield* put(editsActions.onShow(edit.editId, changes));
    if (tellWaiting) yield* put(tellWaiting(true));
    if (!ignoreDebounce) yield* waitForNewerEdit(debounceTimeout);
    if (waiting.get(id) !== edit) return;
    waiting.delete(id);
    if (tellWaiting) yield* put(tellWaiting(waiting.size > 0));
    yield* sendEdit(edit.editId, changes, () => save(id, edit.fields), { isTakenBack });
  });
}

/** Nobody may be there to wait: after a switch of workspace, a sign-out, or in the background. */
export const waitForNewerEdit = (time = defaultDebounceTime) =>
  race(delay(time), take(editsActions.onSendWaiting));
