import { randomUUID } from "node:crypto";
import { getVisible } from "../access";
import { getAppWithMembers } from "../apps";
import { createLinkId } from "../entities";
import {
  emailAddress,
  listOf,
  checkNewId,
  oneOf,
  parseFields,
  parsePartialFields,
  text,
} from "../fields";
import { forbidden } from "../Refusal";
import { routes, type Call } from "../routing";
import { addInvitedUser } from "./people";

const role = oneOf("owner", "collaborator");

export const thirdPartyAppRoutes = routes({
  "GET apps": ({ data, person }) => {
    const apps = data
      .filter("extensionUserInApp", { userId: person.id })
      .map(({ appId }) => ({ id: appId, ...getAppWithMembers(data, appId) }));
    return {
      apps: apps.map(({ id, oAuthClient }) => ({ id, oAuthClient })),
      usersInApps: Object.fromEntries(apps.map(({ id, appMembers }) => [id, appMembers])),
      users: apps.flatMap(({ users }) => users),
    };
  },

  "PUT apps/{appId}": ({ data, person, params, body }) => {
    const fields = parseFields(body, { name: text, redirectUris: listOf(text) });
    const id = checkNewId(data, "extensionApp", params.appId);
    const oauthClientId = randomUUID();
    const oAuthClient = data.insert("oAuthClient", {
      ...fields,
      id: oauthClientId,
      thumbnailUrl: null,
      clientSecret: randomUUID(),
    });
    data.insert("extensionApp", { id, oauthClientId });
    addAppMember(data, id, person.id, "owner");
    return { oAuthClient };
  },

  "PATCH apps/{appId}": (call) => {
    const { oauthClientId } = getVisible(call, "extensionApp", call.params.appId);
    const { clientThumbnailUrl: thumbnailUrl, ...fields } = parsePartialFields(call.body, {
      name: text,
      redirectUris: listOf(text),
      clientThumbnailUrl: text,
    });
    const changes = { ...fields, ...(thumbnailUrl !== undefined && { thumbnailUrl }) };
    return { oAuthClient: call.data.update("oAuthClient", oauthClientId, changes) };
  },

  "DELETE apps/{appId}": (call) => {
    const { data } = call;
    const { id: appId, oauthClientId } = getOwnedApp(call, call.params.appId);
    for (const { id } of data.filter("extensionUserInApp", { appId })) {
      data.remove("extensionUserInApp", id);
    }
    data.remove("extensionApp", appId);
    data.remove("oAuthClient", oauthClientId);
  },

  "PATCH oauth/client/{clientId}/regenerateSecret": (call) => {
    const { id } = getVisible(call, "oAuthClient", call.params.clientId);
    getOwnedApp(call, call.data.find("extensionApp", { oauthClientId: id })?.id ?? "");
    const { clientSecret } = call.data.update("oAuthClient", id, { clientSecret: randomUUID() });
    return { clientSecret };
  },

  "PUT apps/{appId}/people/{userId}": (call) => {
    const { id } = getOwnedApp(call, call.params.appId);
    const user = getVisible(call, "user", call.params.userId);
    addAppMember(call.data, id, user.id, parseFields(call.body, { role }).role);
  },

  "POST apps/{appId}/people": (call) => {
    const { data } = call;
    const { id } = getOwnedApp(call, call.params.appId);
    const { email, role: given } = parseFields(call.body, { email: emailAddress, role });
    const user = data.find("user", { email }) ?? addInvitedUser(data, randomUUID(), email);
    addAppMember(data, id, user.id, given);
    return { user };
  },

  "DELETE apps/{appId}/people/{userId}": (call) => {
    const { id } = getOwnedApp(call, call.params.appId);
    call.data.remove("extensionUserInApp", createLinkId(id, call.params.userId));
  },
});

const addAppMember = (
  data: Call["data"],
  appId: string,
  userId: string,
  given: "owner" | "collaborator",
) =>
  data.put("extensionUserInApp", { id: createLinkId(appId, userId), appId, userId, role: given });

/** Returns a third-party app. Refuses the request if the user does not own this app. */
function getOwnedApp(call: Call, appId: string) {
  const app = getVisible(call, "extensionApp", appId);
  const place = call.data.get("extensionUserInApp", createLinkId(app.id, call.person.id));
  if (place?.role !== "owner") throw forbidden();
  return app;
}
