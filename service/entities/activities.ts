import type { ActivityTargetType, BasicActivityType } from "@/models/live/activities/Activity";
import type { ChatContainer } from "./chat";

/** An entry in the history of a card, space or conversation. The chat shows the history. */
export interface Activity extends ChatContainer {
  readonly id: string;
  readonly organizationId: string;
  readonly actorId: string;
  readonly createdAt: number;
  readonly type: BasicActivityType;
  readonly targetType: ActivityTargetType;
  readonly targetId: string;
  readonly targetValue: string;
  /** Only set if a user was removed from a space. */
  readonly collectionName?: "people";
  readonly changedProps: readonly ActivityChangedProp[];
}

export interface ChangedProp {
  readonly propertyName: string;
  readonly old: unknown;
  readonly new: unknown;
}

export interface ActivityChangedProp extends ChangedProp {
  readonly id: string;
  readonly activityId: string;
}
