import { defineActions } from "@/store/actions";

export const entityActions = defineActions("EntityModel", {
  onInitActivityFeed: () => undefined,
  onInitActivityFeedSuccess: () => undefined,
  onInitActivityFeedFailure: () => undefined,
  onCloseActivityFeed: () => undefined,
});
