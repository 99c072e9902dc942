import { notificationCenterSelectors } from "./centerSelectors";
import { singleNotificationSelectors } from "./notificationSelectors";
import { unreadSelectors } from "./unreadSelectors";
import { workspaceCounterSelectors } from "./workspaceCounterSelectors";

/**
 * Selectors of this domain for use in other domains and views. Selectors for the settings are in
 * `domainSelectors.ts`.
 */
export const notificationsSelectors = {
  ...singleNotificationSelectors,
  ...notificationCenterSelectors,
  ...unreadSelectors,
  ...workspaceCounterSelectors,
};
