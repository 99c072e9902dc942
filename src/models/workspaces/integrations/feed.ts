import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { integrationsActions } from "./actions";

export const integrationsFeedHandlers = {
  [EntityType.INTEGRATION]: {
    INSERT: ({ body }) => integrationsActions.onCreateIntegration(body),
    UPDATE: ({ body }) => integrationsActions.onUpdateIntegration(body),
  },
} satisfies FeedHandlers;
