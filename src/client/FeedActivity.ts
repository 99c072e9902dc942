import type { ActivityType, EntityType, OperationType } from "./entityEnums";

/** A message of the live feed about something that somebody changed. */
export interface EntityActivity {
  readonly type: typeof ActivityType.ENTITY | typeof ActivityType.ENTITY_DIFF | "message";
  readonly entityType: EntityType;
  readonly operation: OperationType;
  /** The changed entity, or the one that a link hangs on: the card of a card's follower. */
  readonly entityId: string;
  /** The entity as the service has it; each domain reads it field by field. */
  readonly body: unknown;
  /** For a message of a chat: the object whose chat it is. */
  readonly optionalId?: string;
}
