import { useEffect } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { notificationsActions } from "@/models/notifications/actions";
import { notificationsDomainSelectors } from "@/models/notifications/domainSelectors";
import { useDispatch, useSelector } from "@/store/views";

/** The ways in which notifications reach the person; fetched as a view opens that shows them. */
export function useNotificationSettings() {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(notificationsActions.onFetchNotificationSettings()), [dispatch]);
  useRefetchOnReconnect({}, fetchSettings);
  return {
    isMobileEnabled: useSelector(notificationsDomainSelectors.selectEnableMobileNotifications),
    isEmailEnabled: useSelector(notificationsDomainSelectors.selectEnableEmailNotifications),
  };
}

const fetchSettings = {
  action: notificationsActions.onFetchNotificationSettings,
  paramsToInject: [],
} as const;
