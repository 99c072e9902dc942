import { useEffect } from "react";
import { PushNotificationsClient } from "@/client/serviceContainer";
import { useChange } from "@/components/common/hooks/useChange";
import { i18n } from "@/i18n/i18nSetup";
import { notificationsActions } from "@/models/notifications/actions";
import { onConnectionChange } from "@/platform/connectivity";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
import { appActions } from "@/store/app/actions";
import { appSelectors } from "@/store/app/selectors";
import { HumanMessageKind } from "@/store/results/actionResult";
import { useDispatch, useSelector, useStore } from "@/store/views";
import { useOpenedNotifications } from "./useOpenedNotifications";

/** Starts the app, and answers the phone and the live feed while it runs. Draws nothing. */
export function AppStateWrapper() {
  useStart();
  useConnectionAlerts();
  useOpenedNotifications();
  useNewPushTokens();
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
    const alert = (kind: HumanMessageKind, text: string, id: string) =>
      dispatch(popUpAlertsActions.onAddAlert(alertOf(kind, text), id));
    return onConnectionChange((isConnected) => {
      if (wasConnected === false && isConnected) {
        alert(HumanMessageKind.information, i18n.t("Reconnecting..."), "app-refreshing");
      }
      if (wasConnected && !isConnected) {
        const text = i18n.t("Your phone seems to be offline. We are trying to reconnect...");
        alert(HumanMessageKind.warning, text, "OfflineError");
      }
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
