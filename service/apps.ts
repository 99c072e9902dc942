import type { Data } from "./Data";

/** Returns a third-party app with its OAuth settings and members. */
export function getAppWithMembers(data: Data, appId: string) {
  const app = data.get("extensionApp", appId);
  const appMembers = data.filter("extensionUserInApp", { appId });
  return {
    app,
    oAuthClient: data.get("oAuthClient", app?.oauthClientId ?? ""),
    appMembers,
    users: appMembers.flatMap(({ userId }) => data.get("user", userId) ?? []),
  };
}
