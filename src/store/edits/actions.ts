import { defineActions, type AnyAction } from "@/store/actions";

export const editsActions = defineActions("EditsModel", {
  /** Shows changes that the service does not have yet; those under the same id go. */
  onShow: (editId: string, changes: readonly AnyAction[]) => ({ editId, changes }),
  /**
   * They go out, or do so again: what the service says from now on may be newer than they are. But not
   * what is queued, although it reaches the store later.
   */
  onSend: (editId: string, queued: ReadonlySet<AnyAction>, isRepeated = false) => ({
    editId,
    queued,
    isRepeated,
  }),
  /**
   * The service has answered, or nobody will ask it. The changes stay, unless they are taken back. Those
   * that had arrived before the last try are as old as the first one.
   */
  onEnd: (editId: string, isTakenBack = false, hadArrived = false) => ({
    editId,
    isTakenBack,
    hadArrived,
  }),
  /** Whatever waits for newer edits is sent at once. */
  onSendWaiting: () => undefined,
  /** The service does not seem to know any more who is signed in. */
  onUnknownPerson: () => undefined,
});
