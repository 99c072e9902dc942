import type { EntityType } from "@/client/entityEnums";
import { defineActions } from "@/store/actions";

/** Data that the service sends with some changes. The app stores it, but does not interpret it. */
export type EntityHistory = Readonly<Record<string, unknown>>;

export const entityHistoryActions = defineActions("EntityHistoryModel", {
  onSetEntityHistory: (entityType: EntityType, entityId: string, history: EntityHistory) => ({
    entityType,
    entityId,
    history,
  }),
});
