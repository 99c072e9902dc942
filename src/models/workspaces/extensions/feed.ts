import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { extensionsActions } from "./actions";

export const extensionsFeedHandlers = {
  [EntityType.EXTENSION_IN_ORGANIZATION]: {
    INSERT: extensionsActions.onUpdateExtensionInOrganizationData,
    UPDATE: extensionsActions.onUpdateExtensionInOrganizationData,
  },
  [EntityType.EXTENSION_CUSTOM_FIELD_VALUE]: {
    INSERT: extensionsActions.onUpdateExtensionCustomFieldValue,
    UPDATE: extensionsActions.onUpdateExtensionCustomFieldValue,
  },
} satisfies FeedHandlers;
