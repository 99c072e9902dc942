import { randomUUID } from "node:crypto";
import { refuseGuest } from "../access";
import { createLinkId } from "../entities";
import { nonEmptyText, parseFields } from "../fields";
import { invalid, notFound } from "../Refusal";
import { routes, type Call } from "../routing";

export const oAuthRoutes = routes({
  // Third-party apps that users authorize

  "GET oauth/client/{clientId}": ({ data, params }) => {
    const client = data.get("oAuthClient", params.clientId);
    if (!client) throw notFound();
    const { id, name, thumbnailUrl } = client;
    return { id, name, thumbnailUrl };
  },

  "POST oauth/authorize": ({ data, person, query }) => {
    const client = data.get("oAuthClient", query.get("client_id") ?? "");
    const redirectUri = query.get("redirect_uri") ?? "";
    if (!client?.redirectUris.includes(redirectUri)) throw invalid();
    return { redirectUri, authorizationCode: `${person.id}-${randomUUID()}` };
  },

  // External applications that are connected to a workspace

  "GET oauth1/authorizeUrl/{applicationName}": (call) => {
    getNonGuestWorkspaceId(call);
    parseFields(Object.fromEntries(call.query), { apiKey: nonEmptyText, secret: nonEmptyText });
    return `https://${call.params.applicationName}.test/authorize`;
  },

  "GET oauth1/authorizedApplications": (call) => {
    const organizationId = getNonGuestWorkspaceId(call);
    return call.data
      .filter("oAuth1Connection", { organizationId })
      .map(({ applicationName }) => applicationName);
  },

  "POST oauth1/authorize/{applicationName}": (call) => {
    const organizationId = getNonGuestWorkspaceId(call);
    const { applicationName } = call.params;
    parseFields(call.body, { oauthToken: nonEmptyText, oauthVerifier: nonEmptyText });
    const id = createLinkId(organizationId, applicationName);
    call.data.put("oAuth1Connection", { id, organizationId, applicationName });
  },

  "POST oauth1/deauthorize/{applicationName}": (call) =>
    call.data.remove(
      "oAuth1Connection",
      createLinkId(getNonGuestWorkspaceId(call), call.params.applicationName),
    ),
});

function getNonGuestWorkspaceId(call: Call) {
  const organizationId = call.query.get("organizationId") ?? "";
  refuseGuest(call, organizationId);
  return organizationId;
}
