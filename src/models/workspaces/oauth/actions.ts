import { defineFlatActions } from "@/store/actions";
import { getMapOfRecords, type Ids } from "@/store/lists";
import { entitiesOf } from "@/store/records";
import { OAuth2Client } from "./OAuth2Client";

export const oAuthActions = defineFlatActions("OAuthModel", {
  // Apps that people allow to act for them

  /** Answers the app that has sent the person to the page. */
  onAuthorizeOAuth2: () => undefined,
  onLoadOAuthClientData: (clientId: string) => ({ clientId }),
  onLoadOAuthClientDataSuccess: (client: unknown) => ({ client: OAuth2Client.read(client) }),
  onBatchClientsData: (clients: unknown) => ({
    clientsData: getMapOfRecords(entitiesOf(clients), OAuth2Client.read),
  }),

  // Other applications to which the workspace is connected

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
