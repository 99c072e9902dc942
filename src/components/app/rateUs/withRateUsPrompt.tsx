import { useEffect, useRef, useState, type ComponentType } from "react";
import { Linking } from "react-native";
import { reportError } from "@/client/reportError";
import { Routes } from "@/client/routes";
import { Config, NavigationService } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import { organizationProjectsWithUnreadMessagesRequestType } from "@/models/spaces/organizationProjectsQueries";
import { viewStateSelectors } from "@/models/spaces/projects/viewStateSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { bundleId } from "@/platform/installation";
import { isIOS } from "@/platform/platformInfo";
import { appSelectors } from "@/store/app/selectors";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { timestampNow } from "@/store/time";
import { useSelector } from "@/store/views";
import {
  incrementAppOpenCount,
  setLastDismissTimestamp,
  setLastReviewTimestamp,
  shouldShowRateUsModal,
  SHOW_MODAL_TIMEOUT,
} from "./rateUsStorage";

export interface RateUsPromptProps {
  readonly isVisible?: boolean;
  readonly onClose?: () => void;
  /** Missing if no URL is set for the app's page in the app store. */
  readonly onRate?: (() => void) | undefined;
  readonly onSendFeedback?: () => void;
}

export const withRateUsPrompt = (View: ComponentType<RateUsPromptProps>) =>
  function RateUsPrompt() {
    return <View {...useRateUsPrompt()} />;
  };

const appStorePageUrl = isIOS
  ? Config.appStoreUrl
  : `https://play.google.com/store/apps/details?id=${bundleId}`;

/** Opens the prompt when nothing is unread, and at most once until the app is restarted. */
function useRateUsPrompt(): RateUsPromptProps {
  const [isVisible, setIsVisible] = useState(false);
  const canAskForRating = useSelector(selectCanAskForRating);
  const showModalTimeout = useRef<ReturnType<typeof setTimeout>>(undefined);

  const onShowModal = () => setIsVisible(true);
  const onHideModal = () => setIsVisible(false);

  useEffect(() => {
    incrementAppOpenCount().catch(reportError);
    return () => clearTimeout(showModalTimeout.current);
  }, []);

  useEffect(() => {
    if (!canAskForRating) return;
    shouldShowRateUsModal()
      .then((shouldShow) => {
        if (shouldShow) showModalTimeout.current ??= setTimeout(onShowModal, SHOW_MODAL_TIMEOUT);
      })
      .catch(reportError);
  }, [canAskForRating]);

  // Hide the prompt first: it covers the app, and must close even if storing the answer fails.
  const onClose = () => {
    onHideModal();
    setLastDismissTimestamp(timestampNow()).catch(reportError);
  };

  const rateAt = async (page: string) => {
    await Linking.openURL(page);
    onHideModal();
    await setLastReviewTimestamp(timestampNow());
    await setLastDismissTimestamp(null);
  };

  return {
    isVisible,
    onClose,
    onRate: appStorePageUrl ? () => void rateAt(appStorePageUrl).catch(reportError) : undefined,
    onSendFeedback: () => {
      NavigationService.navigate(Routes.SUPPORT);
      onClose();
    },
  };
}

/** Whether the user has a space, everything is loaded, and nothing is unread. */
function selectCanAskForRating(state: RootState): boolean {
  const areNotificationsLoaded = requestSelectors.selectRequestIsSuccess(state, {
    requestType: "getUserAllUnreadNotifications",
    objectId: usersSelectors.selectCurrentUserId(state),
  });
  const areSpacesLoaded = requestSelectors.selectRequestIsSuccess(state, {
    requestType: organizationProjectsWithUnreadMessagesRequestType,
    objectId: organizationsSelectors.selectCurrentOrganizationId(state),
  });
  // Also check the IDs of unread notifications, which are loaded before the notifications.
  const hasUnread = notificationsSelectors
    .selectUnreadNotificationsChronology(state)
    ?.some((ids) => ids.length > 0);
  return (
    appSelectors.hasLoaded(state) &&
    areNotificationsLoaded &&
    areSpacesLoaded &&
    sortedSpacesSelectors.selectSortedAvailableVisibleSpacesIds(state).length > 0 &&
    !viewStateSelectors.selectHasCurrentUserUnreadMessages(state) &&
    !notificationsSelectors.selectHasCurrentUserUnreadNotifications(state) &&
    !hasUnread
  );
}
