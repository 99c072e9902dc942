import type { EntityType, OperationType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { AnyAction } from "@/store/actions";

type FeedHandler = (activity: EntityActivity) => AnyAction;

/** Functions that create actions from a domain's feed messages, by entity type and operation. */
export type FeedHandlers = Readonly<
  Partial<Record<EntityType, Readonly<Partial<Record<OperationType, FeedHandler>>>>>
>;
