import { useEffectEvent, useLayoutEffect, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { selectInitialDataStatus } from "@/models/loading/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import type { RootState } from "@/store/rootState";
import { useWakefulSelector } from "@/store/views";
import { selectAreWorkspacesKnown } from "./readiness";

// Layers around screens, which send on whoever has no business there before anything is painted, also
// from another screen that covers theirs.

const guardBy =
  (useRedirect: () => void) =>
  <Props extends object>(Screen: ComponentType<Props>) =>
    function GuardedScreen(props: Props) {
      useRedirect();
      return <Screen {...props} />;
    };

/** Whoever is not signed in goes to the sign-in page. */
export const withSignInRedirect = guardBy(useSignInRedirect);

/** Whoever is signed in and has a workspace goes there, or waits where it will open. */
export const withDefaultPageRedirect = guardBy(useDefaultPageRedirect);

/** Whoever is signed in and has no workspace, or loses the last one, makes a new one. */
export const withCreateNewWorkspaceRedirect = guardBy(useCreateNewWorkspaceRedirect);

function useSignInRedirect() {
  const isSignedOut = useWakefulSelector(currentUserSelectors.selectIsSignedOut);
  useLayoutEffect(() => {
    // Several open screens may have this guard.
    if (isSignedOut && NavigationService.getCurrentRouteName() !== Routes.SIGN_IN) {
      NavigationService.navigate(Routes.SIGN_IN);
    }
  }, [isSignedOut]);
}

const selectHasWorkspace = (state: RootState) =>
  userListSelectors.selectCurrentUserExistingOrganizationIds(state).length > 0;

/** While a workspace is being made, the feed tells of it before it can be opened. */
const selectIsInWorkspace = (state: RootState) =>
  userListSelectors
    .selectCurrentUserExistingOrganizationIds(state)
    .includes(organizationsSelectors.selectCurrentOrganizationId(state) ?? "");

function useDefaultPageRedirect() {
  const goesOn = useWakefulSelector(
    (state) =>
      currentUserSelectors.isAuthenticated(state) &&
      (selectIsInWorkspace(state) || selectInitialDataStatus(state) === "FAILURE"),
  );
  useLayoutEffect(() => {
    if (goesOn) NavigationService.navigate(Routes.PROJECT_LOADER);
  }, [goesOn]);
}

function useCreateNewWorkspaceRedirect() {
  const lacksWorkspace = useWakefulSelector(
    (state) => currentUserSelectors.isAuthenticated(state) && !selectHasWorkspace(state),
  );
  const areWorkspacesKnown = useWakefulSelector(selectAreWorkspacesKnown);
  const redirect = useEffectEvent(() => {
    if (areWorkspacesKnown) NavigationService.reset(Routes.CREATE_NEW_WORKSPACE);
  });
  useLayoutEffect(() => {
    if (lacksWorkspace) redirect();
  }, [lacksWorkspace]);
}
