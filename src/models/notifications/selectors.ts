import { notificationCenterSelectors } from "./centerSelectors";
import { singleNotificationSelectors } from "./notificationSelectors";
import { unreadSelectors } from "./unreadSelectors";
import { workspaceCounterSelectors } from "./workspaceCounterSelectors";

/** Selectors for other domains and views. Those for the settings are in `domainSelectors.ts`. */
export const notificationsSelectors = {
  ...singleNotificationSelectors,
  ...notificationCenterSelectors,
  ...unreadSelectors,
  ...workspaceCounterSelectors,
};
