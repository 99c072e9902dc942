import type { ActivityType, EntityType, OperationType } from "./entityEnums";

/** Message of the live feed about a change that a user made. */
export interface EntityActivity {
  readonly type: typeof ActivityType.ENTITY | typeof ActivityType.ENTITY_DIFF | "message";
  readonly entityType: EntityType;
  readonly operation: OperationType;
  /** Id of the changed entity. For a new follower of a card, this is the id of the card. */
  readonly entityId: string;
  /** The entity as the service sent it. Each domain validates the fields that it reads. */
  readonly body: unknown;
  /** Only set for chat messages: id of the card, space or conversation that the chat belongs to. */
  readonly optionalId?: string;
}
