import { projectsSelectors } from "@/models/spaces/selectors";
import {
  ExtensionNamespace,
  FieldType,
  TargetType,
} from "@/models/workspaces/extensions/extensionEnums";
import { extensionsSelectors } from "@/models/workspaces/extensions/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { RootState } from "@/store/rootState";
import type { WebState } from "@/store/webState";

const selectChatWithMeDomain = (state: WebState) => state.ChatWithMeModel;

export const chatWithMeSelectors = {
  selectChatWithMeDomain,
  selectInvitationUserId: (state: WebState) => selectChatWithMeDomain(state).userId,
  selectInvitationOrganizationId: (state: WebState) => selectChatWithMeDomain(state).organizationId,
  selectInvitationOrganizationName: (state: WebState) =>
    selectChatWithMeDomain(state).organizationName,
  selectInvitationToken: (state: WebState) => selectChatWithMeDomain(state).token,

  /** Whether the user is a guest who joined through an invitation link and is in no space yet. */
  selectIsCurrentUserOrganizationGuestInvitedByLink: (state: RootState): boolean =>
    organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest(state) &&
    !!extensionsSelectors.selectCustomFieldValue(state, {
      extensionNamespace: ExtensionNamespace.CHAT_WITH_ME,
      targetType: TargetType.USER_IN_ORGANIZATION,
      targetId: organizationPeopleSelectors.selectCurrentUserInOrganizationId(state),
      fieldType: FieldType.INVITER_ID,
    }) &&
    projectsSelectors.selectCurrentUserAssignedProjectIds(state).length === 0,
};
