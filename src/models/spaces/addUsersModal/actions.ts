import { defineFlatActions } from "@/store/actions";
import type { Ids } from "@/store/lists";

/** The offer to bring people into a space who were mentioned there. */
export const addUsersToProjectModalActions = defineFlatActions("AddUsersToProjectModalModel", {
  onOpenAddUsersToProjectModal: (projectId: string, userIds: Ids) => ({ projectId, userIds }),
  onCloseAddUsersToProjectModal: () => undefined,
});
