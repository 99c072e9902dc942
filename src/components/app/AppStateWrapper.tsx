import { useEffect } from "react";
import { PushNotificationsClient } from "@/client/serviceContainer";
import { useChangeEffect } from "@/components/common/hooks/useChangeEffect";
import { notificationsActions } from "@/models/notifications/actions";
import { onConnectionChange } from "@/platform/connectivity";
import {
  createOfflineAlertAction,
  createReconnectingAlertAction,
} from "@/store/alerts/networkAlerts";
import { appActions } from "@/store/app/actions";
import { appSelectors } from "@/store/app/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";
import { useRestartInNewTimeZone } from "./useRestartInNewTimeZone";
import { useOpenTappedNotification } from "./useTappedNotifications";

/** Starts the app, and handles events from the device while the app runs. Renders nothing. */
export function AppStateWrapper() {
  useAppStart();
  useConnectionAlerts();
  useOpenTappedNotification();
  usePushTokenUpdates();
  useRestartInNewTimeZone();
  return null;
}

function useAppStart() {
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
      if (wasConnected === false && isConnected) dispatch(createReconnectingAlertAction());
      if (wasConnected && !isConnected) dispatch(createOfflineAlertAction());
      wasConnected = isConnected;
    });
  }, [dispatch]);
}

/** Reports changes of the push token, which the service needs to reach this device. */
function usePushTokenUpdates() {
  const dispatch = useDispatch();
  const hasLoaded = useSelector(appSelectors.hasLoaded);
  useChangeEffect(hasLoaded, () => {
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
