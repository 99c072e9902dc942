import { useEffect } from "react";
import { PushNotificationsClient } from "@/client/serviceContainer";
import { useChange } from "@/components/common/hooks/useChange";
import { notificationsActions } from "@/models/notifications/actions";
import { onConnectionChange } from "@/platform/connectivity";
import { addOfflineAlert, addReconnectingAlert } from "@/store/alerts/networkAlerts";
import { appActions } from "@/store/app/actions";
import { appSelectors } from "@/store/app/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";
import { useNewTimeZone } from "./useNewTimeZone";
import { useOpenedNotifications } from "./useOpenedNotifications";

/** Starts the app, and answers the phone and the live feed while it runs. Draws nothing. */
export function AppStateWrapper() {
  useStart();
  useConnectionAlerts();
  useOpenedNotifications();
  useNewPushTokens();
  useNewTimeZone();
  return null;
}

function useStart() {
  const store = useStore();
  useEffect(() => {
    // Android may make the views anew while the app runs on.
    if (!appSelectors.hasLoaded(store.getState())) store.dispatch(appActions.onInit());
  }, [store]);
}

function useConnectionAlerts() {
  const dispatch = useDispatch();
  useEffect(() => {
    let wasConnected: boolean | null | undefined;
    return onConnectionChange((isConnected) => {
      if (wasConnected === false && isConnected) dispatch(addReconnectingAlert());
      if (wasConnected && !isConnected) dispatch(addOfflineAlert());
      wasConnected = isConnected;
    });
  }, [dispatch]);
}

/** The service has to know under which id it reaches this phone. */
function useNewPushTokens() {
  const dispatch = useDispatch();
  const hasLoaded = useSelector(appSelectors.hasLoaded);
  useChange(hasLoaded, () => {
    if (!hasLoaded) return;
    PushNotificationsClient.onTokenRefresh((token) =>
      dispatch(
        token
          ? notificationsActions.onUnmutePushNotifications()
          : notificationsActions.onSetCurrentDeviceId(),
      ),
    );
  });
}
