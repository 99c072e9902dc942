import { EntityType } from "@/client/entityEnums";
import type { FeedRows } from "@/models/live/feed/FeedRows";
import { organizationsActions } from "./actions";

export const organizationsFeed = {
  [EntityType.ORGANIZATION_DATA]: {
    INSERT: ({ body }) => organizationsActions.onCreateOrganizationData(body),
    UPDATE: ({ body }) => organizationsActions.onUpdateOrganizationData(body),
  },
  [EntityType.USER_IN_ORGANIZATION]: {
    INSERT: ({ body }) => organizationsActions.onCreateUserInOrganizationData(body),
    UPDATE: ({ body }) => organizationsActions.onUpdateUserInOrganizationData(body),
    DELETE: ({ body }) => organizationsActions.onDeleteUserInOrganizationData(body),
  },
} satisfies FeedRows;
