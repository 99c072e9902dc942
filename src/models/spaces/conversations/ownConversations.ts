import { Map as Table } from "immutable";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { accessibleProjectsSelectors } from "@/models/spaces/people/accessibleProjects";
import { projectPeopleSelectors } from "@/models/spaces/people/projectPeopleSelectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { isProjectDirectChat, isProjectGroupOrDirectChat } from "@/models/spaces/projects/Project";
import { generateExtensionCustomFieldId } from "@/models/workspaces/extensions/customFieldIds";
import {
  ExtensionNamespace,
  FieldType,
  TargetType,
} from "@/models/workspaces/extensions/extensionEnums";
import { extensionsSelectors } from "@/models/workspaces/extensions/selectors";
import { OrganizationPeopleRole } from "@/models/workspaces/organizations/organizationEnums";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { Ids } from "@/store/lists";
import { createValueEqualSelector } from "@/store/selectors";

const selectCurrentOrganizationConversations = createValueEqualSelector(
  [accessibleProjectsSelectors.selectCurrentOrganizationProjectsData],
  (projects) => projects.filter(isProjectGroupOrDirectChat),
);

/** Maps each user who joined this workspace through a chat link to the sender of the link. */
const selectInviterIdByUserId = createValueEqualSelector(
  [
    extensionsSelectors.selectExtensionIdsByNamespaces,
    extensionsSelectors.selectCustomFieldsDomain,
    organizationsSelectors.selectUserInOrganizationIdsDomain,
    organizationsSelectors.selectCurrentOrganizationId,
  ],
  (extensionIds, customFields, membershipIds, organizationId): Table<string, unknown> => {
    const extensionId = extensionIds.get(ExtensionNamespace.CHAT_WITH_ME);
    if (!extensionId) return Table();
    const inviterOf = (membershipId: string) =>
      customFields.get(
        generateExtensionCustomFieldId(
          extensionId,
          TargetType.USER_IN_ORGANIZATION,
          membershipId,
          FieldType.INVITER_ID,
        ),
      );
    return membershipIds.get(organizationId ?? "")?.map(inviterOf) ?? Table();
  },
);

/**
 * Conversations of the user in the current workspace. A direct chat with a guest is included only
 * if both users share a space, or if one of them invited the other through a chat link.
 */
export const selectCurrentUserConversationsProjectIds = createValueEqualSelector(
  [
    selectCurrentOrganizationConversations,
    projectsDomainSelectors.selectProjectsPeople,
    usersSelectors.selectCurrentUserId,
    organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest,
    organizationsSelectors.selectCurrentOrganizationActivePeopleRole,
    projectPeopleSelectors.selectCurrentUserSharedProjectsPeople,
    selectInviterIdByUserId,
  ],
  (
    conversations,
    peopleByProject,
    currentUserId,
    isGuest,
    roles,
    sharedPeople,
    inviterIds,
  ): Ids => {
    const userId = currentUserId ?? "";
    const mayTalkTo = (partnerId: string) => {
      const inviterId = inviterIds.get(partnerId) || inviterIds.get(userId);
      return (
        (!isGuest && roles.get(partnerId) !== OrganizationPeopleRole.GUEST) ||
        sharedPeople.includes(partnerId) ||
        inviterId === partnerId ||
        inviterId === userId
      );
    };
    const own = conversations.filter((conversation, id) => {
      const people = peopleByProject.get(id) ?? [];
      const partnerId = people.find((other) => other !== userId);
      return (
        people.includes(userId) &&
        (!partnerId || !isProjectDirectChat(conversation) || mayTalkTo(partnerId))
      );
    });
    return [...own.keys()];
  },
);
