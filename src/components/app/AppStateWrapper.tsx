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

/** Starts the app, and handles events from the device while the app runs. Renders nothing. */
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
    // Android may mount the views again while the app keeps running. Don't start the app twice.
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

/** Reports changes of the push token, which the service needs to reach this device. */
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
