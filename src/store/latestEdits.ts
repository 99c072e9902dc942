import type { Task } from "redux-saga";
import type { AnyActionCreator } from "./actions";
import { appActions } from "./app/actions";
import { delay, race, take, takeLatestPer, type Workflow } from "./effects";
import { defaultDebounceTime } from "./time";

interface Edit<Fields> {
  readonly id: string;
  readonly fields: Fields;
  readonly ignoreDebounce?: boolean | undefined;
}

/**
 * Saves the latest edit of each object. The saving step gets a way to wait for newer edits: one that
 * comes meanwhile takes over the waiting fields and is saved in its place. One that comes later ends
 * the step as well, but not the call to the service that this has made.
 */
export function* takeLatestEdits<Creator extends AnyActionCreator, Fields extends object>(
  creator: Creator,
  editOf: (action: ReturnType<Creator>) => Edit<Fields>,
  save: (id: string, fields: Fields, waitForNewer: () => Workflow) => Workflow<unknown>,
): Workflow<Task> {
  const waiting = new Map<string, Fields>();
  return yield* takeLatestPer(
    creator,
    (action) => editOf(action).id,
    function* (action) {
      const { id, fields, ignoreDebounce } = editOf(action);
      const merged = { ...waiting.get(id), ...fields };
      waiting.set(id, merged);
      yield* save(id, merged, function* () {
        if (!ignoreDebounce) yield* waitForNewerEdit();
        waiting.delete(id);
      });
    },
  );
}

/** No newer one comes after a switch to another workspace, which forgets what is edited here. */
export const waitForNewerEdit = () =>
  race(delay(defaultDebounceTime), take(appActions.onReloadModels));
