import type { EntityType, OperationType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { AnyAction } from "@/store/actions";

type FeedHandler = (activity: EntityActivity) => AnyAction;

/**
 * Functions that create an action from a feed message, by entity type and operation. Each domain
 * has a table of this type.
 */
export type FeedHandlers = Readonly<
  Partial<Record<EntityType, Readonly<Partial<Record<OperationType, FeedHandler>>>>>
>;
