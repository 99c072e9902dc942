import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { integrationsActions } from "./actions";

export const integrationsFeed = {
  [EntityType.INTEGRATION]: {
    INSERT: ({ body }) => integrationsActions.onCreateIntegration(body),
    UPDATE: ({ body }) => integrationsActions.onUpdateIntegration(body),
  },
} satisfies FeedRows;
