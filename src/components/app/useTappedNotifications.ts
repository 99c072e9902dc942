import { useEffect, useEffectEvent, useRef } from "react";
import { AppEventType } from "@/client/appEnums";
import { reportError } from "@/client/reportError";
import { Routes } from "@/client/routes";
import {
  AppEventEmitter,
  NavigationService,
  PushNotificationsClient,
} from "@/client/serviceContainer";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import {
  getPushNotificationFromRawMessage,
  type PushNotificationPayload,
} from "@/models/notifications/pushNotification";
import { getProjectWithPeopleQueryParams } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { onAppState } from "@/platform/appState";
import type { PushData } from "@/platform/pushMessages";
import type { RootStore } from "@/store/createStore";
import { useSelector, useStore } from "@/store/views";
import { selectAreWorkspacesLoaded, selectIsAppReady } from "./loadingSelectors";
import { getPushNotificationRoute, routePushNotification } from "./routePushNotification";

/** Opens the screen for a push notification that the user has tapped, once the app is ready. */
export function useOpenTappedNotification(): void {
  const store = useStore();
  const isReady = useSelector(selectIsAppReady);
  const areWorkspacesLoaded = useSelector(selectAreWorkspacesLoaded);
  const isSignedOut = useSelector(currentUserSelectors.selectIsSignedOut);
  /** The notification that started the app, and the last one tapped while the app was loading. */
  const pending = useRef<{ starter?: PushNotificationPayload; tapped?: PushNotificationPayload }>(
    {},
  );

  const openOrWait = (notification: PushNotificationPayload) => {
    if (!openNotificationInWorkspace(notification, store)) pending.current.starter = notification;
  };

  const receive = useEffectEvent((data: PushData, origin: "starter" | "tapped") => {
    if (isSignedOut) return;
    const notification = getPushNotificationFromRawMessage({ data });
    // A notification that started the app must wait until the app has opened its first screen.
    if (isReady && origin === "tapped") openOrWait(notification);
    else pending.current[origin] = notification;
  });
  useEffect(() => {
    const onTapped = (data: PushData) => receive(data, "tapped");
    AppEventEmitter.on(AppEventType.PUSH_NOTIFICATION_CLICKED, onTapped);
    return () => AppEventEmitter.off(AppEventType.PUSH_NOTIFICATION_CLICKED, onTapped);
  }, []);
  useEffect(() => {
    PushNotificationsClient.getInitialNotification()
      .then((opened) => opened && receive(opened.notification.data, "starter"))
      .catch(reportError);
    // If the user leaves the app before the notification opens, it must not open later.
    return onAppState("background", () => delete pending.current.starter);
  }, []);

  const openWaiting = useEffectEvent(() => {
    const { starter, tapped } = pending.current;
    pending.current = {};
    if (starter) openOrWait(starter);
    if (tapped) routePushNotification(tapped);
  });
  useEffect(() => {
    if (isSignedOut) pending.current = {}; // the next user must not see these notifications
    if (!isReady) return;
    // Wait for the next turn of the event loop, because redirects still open the first space now.
    const turn = setTimeout(() => openWaiting());
    return () => clearTimeout(turn);
  }, [isReady, areWorkspacesLoaded, isSignedOut]);
}

/** Opens a notification in its workspace. Returns false if the workspaces are still loading. */
function openNotificationInWorkspace(
  notification: PushNotificationPayload,
  store: RootStore,
): boolean {
  const { organizationId, data } = notification;
  const state = store.getState();
  if (
    organizationId &&
    organizationId !== organizationsSelectors.selectCurrentOrganizationId(state)
  ) {
    const ownIds = userListSelectors.selectCurrentUserExistingOrganizationIds(state);
    if (!ownIds.includes(organizationId)) return selectAreWorkspacesLoaded(state);
    if (!getPushNotificationRoute(notification)) {
      store.dispatch(organizationsActions.onSwitchOrganization(organizationId));
      NavigationService.reset(Routes.PROJECT_LOADER);
      return true;
    }
    store.dispatch(organizationsActions.onSwitchOrganization(organizationId, true, false));
  }
  if (data?.projectId) {
    store.dispatch(projectsActions.onFetchProject(data.projectId, getProjectWithPeopleQueryParams));
  }
  routePushNotification(notification);
  return true;
}
