import type { EntityType, OperationType } from "@/client/entityEnums";
import type { EntityActivity } from "@/client/FeedActivity";
import type { AnyAction } from "@/store/actions";

type Cell = (activity: EntityActivity) => AnyAction;

/** What a domain makes of the changes that the feed tells it: an action for each operation it knows. */
export type FeedRows = Readonly<
  Partial<Record<EntityType, Readonly<Partial<Record<OperationType, Cell>>>>>
>;
