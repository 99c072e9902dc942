import type { Data } from "./Data";

/** An app, how the service knows it, and who works on it. */
export function appWithPeople(data: Data, appId: string) {
  const app = data.get("extensionApp", appId);
  const appMembers = data.filter("extensionUserInApp", { appId });
  return {
    app,
    oAuthClient: data.get("oAuthClient", app?.oauthClientId ?? ""),
    appMembers,
    users: appMembers.flatMap(({ userId }) => data.get("user", userId) ?? []),
  };
}
