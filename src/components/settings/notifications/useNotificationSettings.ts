import { useEffect } from "react";
import { useRefetchOnReconnect } from "@/components/common/hooks/refetchOnReconnect";
import { notificationsActions } from "@/models/notifications/actions";
import { notificationsDomainSelectors } from "@/models/notifications/domainSelectors";
import { useDispatch, useSelector } from "@/store/views";

/** Returns whether push notifications and emails are enabled. Fetches these settings on mount. */
export function useNotificationSettings() {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(notificationsActions.onFetchNotificationSettings()), [dispatch]);
  useRefetchOnReconnect({}, settingsRefetchConfig);
  return {
    isMobileEnabled: useSelector(notificationsDomainSelectors.selectEnableMobileNotifications),
    isEmailEnabled: useSelector(notificationsDomainSelectors.selectEnableEmailNotifications),
  };
}

const settingsRefetchConfig = {
  action: notificationsActions.onFetchNotificationSettings,
  paramsToInject: [],
} as const;
