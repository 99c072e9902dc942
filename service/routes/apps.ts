import { randomUUID } from "node:crypto";
import { see } from "../access";
import { appWithPeople } from "../apps";
import { linkId } from "../entities";
import { emailAddress, listOf, newId, oneOf, readAll, readFields, text } from "../fields";
import { forbidden } from "../Refusal";
import { routes, type Call } from "../routing";
import { addInvited } from "./people";

const role = oneOf("owner", "collaborator");

export const appRoutes = routes({
  "GET apps": ({ data, person }) => {
    const apps = data
      .filter("extensionUserInApp", { userId: person.id })
      .map(({ appId }) => ({ id: appId, ...appWithPeople(data, appId) }));
    return {
      apps: apps.map(({ id, oAuthClient }) => ({ id, oAuthClient })),
      usersInApps: Object.fromEntries(apps.map(({ id, appMembers }) => [id, appMembers])),
      users: apps.flatMap(({ users }) => users),
    };
  },

  "PUT apps/{appId}": ({ data, person, params, body }) => {
    const fields = readAll(body, { name: text, redirectUris: listOf(text) });
    const id = newId(data, "extensionApp", params.appId);
    const oauthClientId = randomUUID();
    const oAuthClient = data.insert("oAuthClient", {
      ...fields,
      id: oauthClientId,
      thumbnailUrl: null,
      clientSecret: randomUUID(),
    });
    data.insert("extensionApp", { id, oauthClientId });
    addPerson(data, id, person.id, "owner");
    return { oAuthClient };
  },

  "PATCH apps/{appId}": (call) => {
    const { oauthClientId } = see(call, "extensionApp", call.params.appId);
    const { clientThumbnailUrl: thumbnailUrl, ...fields } = readFields(call.body, {
      name: text,
      redirectUris: listOf(text),
      clientThumbnailUrl: text,
    });
    const changes = { ...fields, ...(thumbnailUrl !== undefined && { thumbnailUrl }) };
    return { oAuthClient: call.data.update("oAuthClient", oauthClientId, changes) };
  },

  "DELETE apps/{appId}": (call) => {
    const { data } = call;
    const { id: appId, oauthClientId } = seeOwn(call, call.params.appId);
    for (const { id } of data.filter("extensionUserInApp", { appId })) {
      data.remove("extensionUserInApp", id);
    }
    data.remove("extensionApp", appId);
    data.remove("oAuthClient", oauthClientId);
  },

  "PATCH oauth/client/{clientId}/regenerateSecret": (call) => {
    const { id } = see(call, "oAuthClient", call.params.clientId);
    seeOwn(call, call.data.find("extensionApp", { oauthClientId: id })?.id ?? "");
    const { clientSecret } = call.data.update("oAuthClient", id, { clientSecret: randomUUID() });
    return { clientSecret };
  },

  // Members of an app

  "PUT apps/{appId}/people/{userId}": (call) => {
    const { id } = seeOwn(call, call.params.appId);
    const user = see(call, "user", call.params.userId);
    addPerson(call.data, id, user.id, readAll(call.body, { role }).role);
  },

  "POST apps/{appId}/people": (call) => {
    const { data } = call;
    const { id } = seeOwn(call, call.params.appId);
    const { email, role: given } = readAll(call.body, { email: emailAddress, role });
    const user = data.find("user", { email }) ?? addInvited(data, randomUUID(), email);
    addPerson(data, id, user.id, given);
    return { user };
  },

  "DELETE apps/{appId}/people/{userId}": (call) => {
    const { id } = seeOwn(call, call.params.appId);
    call.data.remove("extensionUserInApp", linkId(id, call.params.userId));
  },
});

const addPerson = (
  data: Call["data"],
  appId: string,
  userId: string,
  given: "owner" | "collaborator",
) => data.put("extensionUserInApp", { id: linkId(appId, userId), appId, userId, role: given });

/** Returns a third-party app. Refuses the request if the user does not own this app. */
function seeOwn(call: Call, appId: string) {
  const app = see(call, "extensionApp", appId);
  const place = call.data.get("extensionUserInApp", linkId(app.id, call.person.id));
  if (place?.role !== "owner") throw forbidden();
  return app;
}
