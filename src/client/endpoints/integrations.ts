/*
 * Describes the requests for integrations, OAuth, user apps, chat invitations, job statuses,
 * feedback and the app version. An entry only maps arguments to a path, query and body, and the
 * index merges it with the other groups. Shorthand fields take their names from the parameters, so
 * renaming a parameter such as `redirect_uri` also changes what the service receives. The OAuth 1
 * calls name the application in the path and the organization in the query.
 */
import { get, patch, post, put, remove } from "./defineEndpoint";
import { path } from "./path";

/**
 * `startIntegration` takes the extension before the organization, although its path has them the
 * other way round; both are strings, so a swap compiles. Only `getOauthClientData` goes without
 * the cookie. A known user joins an app by id with `put`, and an invited one by email with `post`
 * to the bare `people` path. `removeUrlSecrets` depends on names used here: it turns
 * `?apiKey=k&secret=s` into `?apiKey=&secret=`, and blanks the segment after `chatWithMe/data/` or
 * `chatWithMe/join/`. Keep its names and patterns in step when changing these.
 */
export const integrations = {
  fetchIntegrations: get((organizationId: string) => ({
    path: path`organizations/${organizationId}/integrations`,
  })),
  startIntegration: post((extensionId: string, organizationId: string) => ({
    path: path`organizations/${organizationId}/integrations/${extensionId}`,
  })),
  confirmIntegrationsStatus: patch((organizationId: string, extensionIds: readonly string[]) => ({
    path: path`organizations/${organizationId}/integrations/confirm`,
    body: { extensionIds },
  })),
  authorizeOAuth2: post(
    (
      redirect_uri: string | null,
      client_id: string,
      state: string | null,
      scope: string | null,
      response_type: string,
    ) => ({
      path: path`oauth/authorize`,
      query: { redirect_uri, client_id, state, scope, response_type },
    }),
  ),
  getOauthClientData: get((clientId: string) => ({ path: path`oauth/client/${clientId}` }), {
    sendsCookie: false,
  }),
  regenerateOauthClientSecret: patch((clientId: string) => ({
    path: path`oauth/client/${clientId}/regenerateSecret`,
  })),
  getOAuth1AuthorizationExternalUrl: get(
    (
      applicationName: string,
      organizationId: string,
      apiKey: string,
      secret: string,
      pathToRedirectAfterAuthorization: string,
    ) => ({
      path: path`oauth1/authorizeUrl/${applicationName}`,
      query: { apiKey, secret, pathToRedirectAfterAuthorization, organizationId },
    }),
  ),
  authorizeOAuth1: post(
    (
      applicationName: string,
      organizationId: string,
      oauthToken: string,
      oauthVerifier: string,
    ) => ({
      path: path`oauth1/authorize/${applicationName}`,
      query: { organizationId },
      body: { oauthToken, oauthVerifier },
    }),
  ),
  deauthorizeOAuth1: post((applicationName: string, organizationId: string) => ({
    path: path`oauth1/deauthorize/${applicationName}`,
    query: { organizationId },
  })),
  fetchOAuth1AuthorizedApplications: get((organizationId: string) => ({
    path: path`oauth1/authorizedApplications`,
    query: { organizationId },
  })),

  getUserApps: get(() => ({ path: path`apps` })),
  createUserApp: put((appId: string, app: object) => ({ path: path`apps/${appId}`, body: app })),
  updateUserApp: patch((appId: string, fields: object) => ({
    path: path`apps/${appId}`,
    body: fields,
  })),
  deleteUserApp: remove((appId: string) => ({ path: path`apps/${appId}` })),
  addUserAppCollaborator: put((appId: string, userId: string, role: string) => ({
    path: path`apps/${appId}/people/${userId}`,
    body: { role },
  })),
  inviteUserAppCollaborator: post((appId: string, email: string, role: string) => ({
    path: path`apps/${appId}/people`,
    body: { email, role },
  })),
  removeUserAppCollaborator: remove((appId: string, userId: string) => ({
    path: path`apps/${appId}/people/${userId}`,
  })),
  getChatWithMeInvitationData: get((invitationToken: string) => ({
    path: path`chatWithMe/data/${invitationToken}`,
  })),
  joinChatWithMe: post((invitationToken: string) => ({
    path: path`chatWithMe/join/${invitationToken}`,
  })),
  getUserInOrganizationJobStatuses: get((organizationId: string) => ({
    path: path`users/self/${organizationId}/jobStatuses`,
  })),

  sendUserFeedback: post((feedback: string, feedbackType: string) => ({
    path: path`analytics/userFeedback`,
    body: { feedback, feedbackType },
  })),
  getAppVersion: get((platform: string) => ({ path: path`_internal/appVersion/${platform}` })),
};
