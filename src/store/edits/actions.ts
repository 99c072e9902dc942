import { defineActions, type AnyAction } from "@/store/actions";

export const editsActions = defineActions("EditsModel", {
  /** Shows the changes of an edit immediately. They replace the edit's earlier changes. */
  onShow: (editId: string, changes: readonly AnyAction[]) => ({ editId, changes }),
  /**
   * Reports that an edit is being sent, or sent again. Data that arrives from now on may be newer
   * than the edit, but feed messages that are already buffered are older. Also dispatched after an
   * outdated response, so that the edit counts as newer than this response.
   */
  onSend: (editId: string, bufferedMessages: ReadonlySet<AnyAction>, isRepeated = false) => ({
    editId,
    bufferedMessages,
    isRepeated,
  }),
  /**
   * Ends an edit after the service has accepted or refused it. Its changes stay in the store unless
   * `isReverted` is set. Set `hadArrived` if the first attempt had reached the service, and only
   * its response was missing. Changes by other users since then count as newer than the edit.
   */
  onEnd: (editId: string, isReverted = false, hadArrived = false) => ({
    editId,
    isReverted,
    hadArrived,
  }),
  /** Sends all debounced edits now, without waiting for more typing. */
  onSendDebounced: () => undefined,
  /** Makes the app check with the service whether this user is still signed in. */
  onCheckSession: () => undefined,
});
