import { useEffectEvent, useLayoutEffect, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { selectInitialDataStatus } from "@/models/loading/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { RootState } from "@/store/rootState";
import { useSelectorEvenIfHidden } from "@/store/views";
import { selectAreWorkspacesLoaded } from "./loadingSelectors";

// Wrappers for screens that only some users may see. They send all other users to another screen
// before anything is painted, even if the wrapped screen is covered by another one.

const createRedirectGuard =
  (useRedirect: () => void) =>
  <Props extends object>(Screen: ComponentType<Props>) =>
    function GuardedScreen(props: Props) {
      useRedirect();
      return <Screen {...props} />;
    };

/** Sends users who are not signed in to the sign-in screen. */
export const withSignInRedirect = createRedirectGuard(useSignInRedirect);

/** Sends signed-in users to the screen that opens their workspace. */
export const withDefaultPageRedirect = createRedirectGuard(useDefaultPageRedirect);

/** Sends signed-in users without a workspace to the form for a new workspace. */
export const withCreateNewWorkspaceRedirect = createRedirectGuard(useCreateNewWorkspaceRedirect);

function useSignInRedirect() {
  const isSignedOut = useSelectorEvenIfHidden(currentUserSelectors.selectIsSignedOut);
  useLayoutEffect(() => {
    // Several mounted screens may have this guard. Only the first one has to navigate.
    if (isSignedOut && NavigationService.getCurrentRouteName() !== Routes.SIGN_IN) {
      NavigationService.navigate(Routes.SIGN_IN);
    }
  }, [isSignedOut]);
}

const selectHasWorkspace = (state: RootState) =>
  userListSelectors.selectCurrentUserExistingOrganizationIds(state).length > 0;

/** Whether a workspace is open. The feed may add a new workspace to the store before it opens. */
const selectIsWorkspaceOpen = (state: RootState) =>
  userListSelectors
    .selectCurrentUserExistingOrganizationIds(state)
    .includes(organizationsSelectors.selectCurrentOrganizationId(state) ?? "");

function useDefaultPageRedirect() {
  const shouldOpenWorkspace = useSelectorEvenIfHidden(
    (state) =>
      currentUserSelectors.isAuthenticated(state) &&
      (selectIsWorkspaceOpen(state) || selectInitialDataStatus(state) === "FAILURE"),
  );
  useLayoutEffect(() => {
    if (shouldOpenWorkspace) NavigationService.navigate(Routes.PROJECT_LOADER);
  }, [shouldOpenWorkspace]);
}

function useCreateNewWorkspaceRedirect() {
  const lacksWorkspace = useSelectorEvenIfHidden(
    (state) => currentUserSelectors.isAuthenticated(state) && !selectHasWorkspace(state),
  );
  const areWorkspacesLoaded = useSelectorEvenIfHidden(selectAreWorkspacesLoaded);
  const redirect = useEffectEvent(() => {
    if (areWorkspacesLoaded) NavigationService.reset(Routes.CREATE_NEW_WORKSPACE);
  });
  useLayoutEffect(() => {
    if (lacksWorkspace) redirect();
  }, [lacksWorkspace]);
}
