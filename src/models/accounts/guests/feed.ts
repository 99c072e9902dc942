import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { guestsActions } from "./actions";

export const guestsFeedHandlers = {
  [EntityType.GUEST_IN_PROJECT]: {
    INSERT: guestsActions.onCreateGuestInProject,
    DELETE: guestsActions.onDeleteGuestInProject,
  },
} satisfies FeedHandlers;
