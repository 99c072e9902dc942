import { defineFlatActions } from "@/store/actions";
import { getMapOfRecords, type Ids } from "@/store/lists";
import { parseEntities } from "@/store/records";
import { OAuth2Client } from "./OAuth2Client";

export const oAuthActions = defineFlatActions("OAuthModel", {
  // Apps that may access the service in the name of a user (OAuth 2)

  /** Gives an app access in the name of the user, and then returns the user to the app. */
  onAuthorizeOAuth2: () => undefined,
  onLoadOAuthClientData: (clientId: string) => ({ clientId }),
  onLoadOAuthClientDataSuccess: (client: unknown) => ({ client: OAuth2Client.read(client) }),
  onBatchClientsData: (clients: unknown) => ({
    clientsData: getMapOfRecords(parseEntities(clients), OAuth2Client.read),
  }),

  // External applications that are connected to the workspace (OAuth 1)

  onRedirectToAuthorizeOAuth1: (
    applicationName: string,
    apiKey: string,
    oauthSecret: string,
    pathToRedirectAfterAuthorization: string,
  ) => ({ applicationName, apiKey, oauthSecret, pathToRedirectAfterAuthorization }),
  onAuthorizeOAuth1: (applicationName: string, oauthToken: string, oauthVerifier: string) => ({
    applicationName,
    oauthToken,
    oauthVerifier,
  }),
  onDeauthorizeOAuth1: (applicationName: string) => ({ applicationName }),
  onSetIsOAuth1Authorized: (applicationName: string, isAuthorized: boolean) => ({
    applicationName,
    isAuthorized,
  }),
  onFetchOAuth1AuthorizedApplications: () => undefined,
  onFetchOAuth1AuthorizedApplicationsIfDidNotFetchAlready: () => undefined,
  onSetOAuth1AuthorizedApplications: (applicationNames: Ids) => ({ applicationNames }),
});

export type OAuthAction<Name extends keyof typeof oAuthActions> = ReturnType<
  (typeof oAuthActions)[Name]
>;
