import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { extensionsActions } from "./actions";

export const extensionsFeed = {
  [EntityType.EXTENSION_IN_ORGANIZATION]: {
    INSERT: extensionsActions.onUpdateExtensionInOrganizationData,
    UPDATE: extensionsActions.onUpdateExtensionInOrganizationData,
  },
  [EntityType.EXTENSION_CUSTOM_FIELD_VALUE]: {
    INSERT: extensionsActions.onUpdateExtensionCustomFieldValue,
    UPDATE: extensionsActions.onUpdateExtensionCustomFieldValue,
  },
} satisfies FeedRows;
