import { accounts } from "./accounts";
import { cards } from "./cards";
import { chat } from "./chat";
import { integrations } from "./integrations";
import { notifications } from "./notifications";
import { spaces } from "./spaces";
import { workspaces } from "./workspaces";

/** Every call that the service answers: its name, verb, path, query and body. */
export const endpoints = {
  ...accounts,
  ...workspaces,
  ...spaces,
  ...cards,
  ...chat,
  ...notifications,
  ...integrations,
};
