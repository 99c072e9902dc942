import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { guestsActions } from "./actions";

export const guestsFeed = {
  [EntityType.GUEST_IN_PROJECT]: {
    INSERT: guestsActions.onCreateGuestInProject,
    DELETE: guestsActions.onDeleteGuestInProject,
  },
} satisfies FeedRows;
