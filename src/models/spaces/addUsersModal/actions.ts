import { defineFlatActions } from "@/store/actions";
import type { Ids } from "@/store/lists";

/** Opens and closes the modal that offers to add mentioned users to a space. */
export const addUsersToProjectModalActions = defineFlatActions("AddUsersToProjectModalModel", {
  onOpenAddUsersToProjectModal: (projectId: string, userIds: Ids) => ({ projectId, userIds }),
  onCloseAddUsersToProjectModal: () => undefined,
});
