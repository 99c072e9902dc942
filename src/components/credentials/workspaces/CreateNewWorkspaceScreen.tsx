import { useEffect, type ComponentType } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { AuthScreen } from "@/components/credentials/form/AuthScreen";
import { AuthTopBar } from "@/components/credentials/form/AuthTopBar";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector } from "@/store/views";
import {
  workspaceCreationRequest,
  withCreateWorkspaceForm,
  type CreateWorkspaceFormProps,
} from "./withCreateWorkspaceForm";
import { WorkspaceForm } from "./WorkspaceForm";

/** Wraps a screen. Opens a workspace if the user is invited to it while the screen is open. */
const withInvitationRedirect = <Props extends object>(View: ComponentType<Props>) =>
  function InvitedView(props: Props) {
    const dispatch = useDispatch();
    const userId = useSelector(usersSelectors.selectCurrentUserId);
    const organizationId = useSelector(selectWorkspaceToOpen);
    // Fetch missed invitations. Outside a workspace, no other view does this after a reconnect.
    useRefetchOnReconnect({ userId }, workspacesRefetchConfig);
    useEffect(() => {
      if (organizationId) dispatch(organizationsActions.onSwitchOrganization(organizationId));
    }, [dispatch, organizationId]);
    return <View {...props} />;
  };

const workspacesRefetchConfig = {
  action: organizationsActions.onFetchUserOrganizations,
  paramsToInject: [{ key: "userId" }],
} as const;

/** Returns a workspace that the user can open, unless one is already open or being created. */
function selectWorkspaceToOpen(state: RootState) {
  const organizationIds = userListSelectors.selectCurrentUserExistingOrganizationIds(state);
  const currentId = organizationsSelectors.selectCurrentOrganizationId(state) ?? "";
  const isOpening =
    organizationIds.includes(currentId) ||
    requestSelectors.selectRequestIsLoading(state, workspaceCreationRequest);
  return isOpening ? undefined : organizationIds[0];
}

/** Lets users sign out if they signed up with a wrong email address or lost their workspace. */
function SignOutBar() {
  const dispatch = useDispatch();
  const email = useSelector(usersSelectors.selectCurrentUserEmail);
  return (
    <AuthTopBar
      text={email ?? ""}
      buttonText="Log out"
      onButtonClick={() => dispatch(currentUserActions.onSignOut())}
    />
  );
}

const CreateNewWorkspaceView = (props: CreateWorkspaceFormProps) => (
  <AuthScreen isCentred topBar={<SignOutBar />}>
    <WorkspaceForm
      {...props}
      title="Set up your workspace"
      explanation="Add your workspace name. For most of people this is the name of their company. You can always change later."
      buttonText="Start exploring"
    />
  </AuthScreen>
);

export const CreateNewWorkspaceScreen = withInvitationRedirect(
  withCreateWorkspaceForm(CreateNewWorkspaceView),
);
