import type { Map as Table } from "immutable";
import type { EntityActivity } from "@/client/FeedActivity";
import { defineActions } from "@/store/actions";
import { GuestInProject } from "./GuestInProject";

export const guestsActions = defineActions("GuestsModel", {
  onInit: () => undefined,
  onBatchGuestInProject: (guestsInProject: Table<string, GuestInProject>) => ({ guestsInProject }),
  onCreateGuestInProject: ({ entityId, body }: EntityActivity) => ({
    guestInProjectId: entityId,
    guestInProject: GuestInProject.from(body),
  }),
  onDeleteGuestInProject: ({ entityId }: EntityActivity) => ({ guestInProjectId: entityId }),

  // Only the web client dispatches these actions.
  onAddGuestInProject: (guestInProject: GuestInProject) => ({ guestInProject }),
  onRemoveGuestInProject: (guestInProjectId: string) => ({ guestInProjectId }),
});
