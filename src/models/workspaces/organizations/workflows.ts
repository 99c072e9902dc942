import { takeLatestEdits } from "@/store/edits/latestEdits";
import { put, select, takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { organizationsActions } from "./actions";
import { selectCurrentIds } from "./currentIds";
import {
  onGenerateInvitationLink,
  onInviteGuestsToOrganization,
  onInviteUsersToOrganization,
  onResendInvitation,
} from "./invitationWorkflows";
import {
  onDeactivateUserFromOrganization,
  onReactivateUserFromOrganization,
  onUpdateUserRole,
} from "./memberWorkflows";
import {
  onFetchCurrentUserOrganizationRoles,
  onFetchOrganizationPeople,
  onUpdateUserInOrganizationData,
} from "./peopleWorkflows";
import {
  onFetchUserOrganizations,
  onLogoUpload,
  onRegisterOrganization,
  onSetOrganizationStatus,
  onSwitchOrganization,
  onUpdateWorkspaceName,
  updateWorkspace,
} from "./workspaceWorkflows";

/** Handles workspaces, their users, and invitations. */
export function* organizationsWorkflows(): Workflow {
  const actions = organizationsActions;

  yield* takeLatest(actions.onInit, onInit);
  yield* takeEvery(actions.onRegisterOrganization, onRegisterOrganization);
  yield* takeEvery(actions.onFetchOrganizationPeople, onFetchOrganizationPeople);
  yield* takeEvery(actions.onSwitchOrganization, onSwitchOrganization);
  yield* takeEvery(actions.onInviteUsersToOrganization, onInviteUsersToOrganization);
  yield* takeEvery(actions.onInviteGuestsToOrganization, onInviteGuestsToOrganization);
  yield* takeEvery(actions.onResendInvitation, onResendInvitation);
  yield* takeEvery(actions.onGenerateInvitationLink, onGenerateInvitationLink);
  yield* takeEvery(actions.onUpdateWorkspaceName, onUpdateWorkspaceName);
  yield* takeLatestEdits(actions.onUpdateWorkspace, {
    getEdit: ({ payload: { organizationId, ...edit } }) => ({ id: organizationId, ...edit }),
    createShowAction: actions.onUpdateWorkspace,
    save: updateWorkspace,
  });
  yield* takeLatest(actions.onFetchUserOrganizations, onFetchUserOrganizations);
  yield* takeEvery(actions.onDeactivateUserFromOrganization, onDeactivateUserFromOrganization);
  yield* takeEvery(actions.onReactivateUserFromOrganization, onReactivateUserFromOrganization);
  yield* takeEvery(actions.onUpdateUserRole, onUpdateUserRole);
  yield* takeLatest(actions.onLogoUpload, onLogoUpload);
  yield* takeLatest(actions.onSetOrganizationStatus, onSetOrganizationStatus);
  yield* takeLatest(
    actions.onFetchCurrentUserOrganizationRoles,
    onFetchCurrentUserOrganizationRoles,
  );
  // Don't use `takeLatest`. The feed sends several membership changes in a row, and a later one
  // must not cancel the fetch that an earlier one has started.
  yield* takeEvery(actions.onUpdateUserInOrganizationData, onUpdateUserInOrganizationData);
}

function* onInit(): Workflow {
  const { userId } = yield* select(selectCurrentIds);
  yield* put(organizationsActions.onFetchOrganizationPeople());
  yield* put(organizationsActions.onFetchUserOrganizations(userId));
}
