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
import { selectAreWorkspacesKnown, selectIsReady } from "./readiness";
import { findPushRoute, routePushNotification } from "./routePushNotification";

/** Opens what a notification is about that somebody has tapped, once the app is ready for that. */
export function useOpenedNotifications(): void {
  const store = useStore();
  const isReady = useSelector(selectIsReady);
  const areWorkspacesKnown = useSelector(selectAreWorkspacesKnown);
  const isSignedOut = useSelector(currentUserSelectors.selectIsSignedOut);
  /** What has started the app, and what was tapped last while it was loading. */
  const waiting = useRef<{ starter?: PushNotificationPayload; tapped?: PushNotificationPayload }>(
    {},
  );

  const openOrWait = (notification: PushNotificationPayload) => {
    if (!openInItsWorkspace(notification, store)) waiting.current.starter = notification;
  };

  const receive = useEffectEvent((data: PushData, place: "starter" | "tapped") => {
    if (isSignedOut) return;
    const notification = getPushNotificationFromRawMessage({ data });
    // Views that have just been made lead elsewhere first, also where all else is ready.
    if (isReady && place === "tapped") openOrWait(notification);
    else waiting.current[place] = notification;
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
    // Whoever leaves before it opens has lost interest.
    return onAppState("background", () => delete waiting.current.starter);
  }, []);

  const openWaiting = useEffectEvent(() => {
    const { starter, tapped } = waiting.current;
    waiting.current = {};
    if (starter) openOrWait(starter);
    if (tapped) routePushNotification(tapped);
  });
  useEffect(() => {
    if (isSignedOut) waiting.current = {}; // not for whoever signs in next
    if (!isReady) return;
    // In a turn of its own: in this one, redirects still lead to the first space.
    const turn = setTimeout(() => openWaiting());
    return () => clearTimeout(turn);
  }, [isReady, areWorkspacesKnown, isSignedOut]);
}

/** Gives false while the phone has yet to learn whether the workspace is one of the person's. */
function openInItsWorkspace(notification: PushNotificationPayload, store: RootStore): boolean {
  const { organizationId, data } = notification;
  const state = store.getState();
  if (
    organizationId &&
    organizationId !== organizationsSelectors.selectCurrentOrganizationId(state)
  ) {
    const ownIds = userListSelectors.selectCurrentUserExistingOrganizationIds(state);
    if (!ownIds.includes(organizationId)) return selectAreWorkspacesKnown(state);
    if (!findPushRoute(notification)) {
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
