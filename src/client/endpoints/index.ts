import { accounts } from "./accounts";
import { cards } from "./cards";
import { chat } from "./chat";
import { integrations } from "./integrations";
import { notifications } from "./notifications";
import { spaces } from "./spaces";
import { workspaces } from "./workspaces";

/** All endpoints of the service. `RestApiClient` has a method for each of them. */
export const endpoints = {
  ...accounts,
  ...workspaces,
  ...spaces,
  ...cards,
  ...chat,
  ...notifications,
  ...integrations,
};
