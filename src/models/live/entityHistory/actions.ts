import type { EntityType } from "@/client/entityEnums";
import { defineActions } from "@/store/actions";

/** What the service sends along with some changes; the client does not look inside. */
export type EntityHistory = Readonly<Record<string, unknown>>;

export const entityHistoryActions = defineActions("EntityHistoryModel", {
  onSetEntityHistory: (entityType: EntityType, entityId: string, history: EntityHistory) => ({
    entityType,
    entityId,
    history,
  }),
});
