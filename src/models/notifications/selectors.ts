import { centerSelectors } from "./centerSelectors";
import { notificationSelectors } from "./notificationSelectors";
import { unreadSelectors } from "./unreadSelectors";
import { workspaceCounters } from "./workspaceCounters";

/** All that others read of notifications; `domainSelectors.ts` has the tables and the settings. */
export const notificationsSelectors = {
  ...notificationSelectors,
  ...centerSelectors,
  ...unreadSelectors,
  ...workspaceCounters,
};
