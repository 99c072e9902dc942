import { centerSelectors } from "./centerSelectors";
import { notificationSelectors } from "./notificationSelectors";
import { unreadSelectors } from "./unreadSelectors";
import { workspaceCounterSelectors } from "./workspaceCounterSelectors";

/**
 * Selectors of this domain for use in other domains and views. Selectors for the settings are in
 * `domainSelectors.ts`.
 */
export const notificationsSelectors = {
  ...notificationSelectors,
  ...centerSelectors,
  ...unreadSelectors,
  ...workspaceCounterSelectors,
};
