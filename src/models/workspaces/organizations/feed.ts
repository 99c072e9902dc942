import { EntityType } from "@/client/entityEnums";
import type { FeedHandlers } from "@/models/live/feed/FeedHandlers";
import { organizationsActions } from "./actions";

export const organizationsFeedHandlers = {
  [EntityType.ORGANIZATION_DATA]: {
    INSERT: ({ body }) => organizationsActions.onCreateOrganizationData(body),
    UPDATE: ({ body }) => organizationsActions.onUpdateOrganizationData(body),
  },
  [EntityType.USER_IN_ORGANIZATION]: {
    INSERT: ({ body }) => organizationsActions.onCreateUserInOrganizationData(body),
    UPDATE: ({ body }) => organizationsActions.onUpdateUserInOrganizationData(body),
    DELETE: ({ body }) => organizationsActions.onDeleteUserInOrganizationData(body),
  },
} satisfies FeedHandlers;
