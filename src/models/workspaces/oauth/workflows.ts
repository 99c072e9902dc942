import { VendaroClient } from "@/client/serviceContainer";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { getPageQuery, openUrl, replaceUrl } from "@/platform/page";
import { edit, send } from "@/store/edits/edit";
import { putWriteResult } from "@/store/edits/putWriteResult";
import { cps, put, select, takeEvery, takeLatest, type Workflow } from "@/store/effects";
import { asObject, listOf, text } from "@/store/records";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { oAuthActions, type OAuthAction } from "./actions";
import { buildRedirectUrl } from "./buildRedirectUrl";

const { restApiClient } = VendaroClient;

/** Connects other apps through OAuth. Only the web client dispatches these actions. */
export function* oAuthWorkflows(): Workflow {
  const actions = oAuthActions;
  yield* takeLatest(actions.onAuthorizeOAuth2, onAuthorizeOAuth2);
  yield* takeEvery(actions.onLoadOAuthClientData, onLoadOAuthClientData);
  yield* takeEvery(actions.onRedirectToAuthorizeOAuth1, onRedirectToAuthorizeOAuth1);
  yield* takeEvery(actions.onAuthorizeOAuth1, onAuthorizeOAuth1);
  yield* takeEvery(
    actions.onFetchOAuth1AuthorizedApplications,
    onFetchOAuth1AuthorizedApplications,
  );
  yield* takeEvery(
    actions.onFetchOAuth1AuthorizedApplicationsIfDidNotFetchAlready,
    onFetchOAuth1AuthorizedApplicationsIfDidNotFetchAlready,
  );
  yield* takeEvery(actions.onDeauthorizeOAuth1, onDeauthorizeOAuth1);
}

/** Authorizes an app, and returns the user to it with a code that the app exchanges for a token. */
function* onAuthorizeOAuth2(): Workflow {
  const { redirect_uri = null, client_id = "", state = null, scope = null } = getPageQuery();
  let address = "";
  const isDone = yield* trackRequest(
    "authorizeOAuth2",
    client_id,
    function* () {
      const response = asObject(
        yield* cps(restApiClient.authorizeOAuth2, redirect_uri, client_id, state, scope, "code"),
      );
      const code = text(response.authorizationCode);
      if (!code || !response.redirectUri) throw new Error("Failed to get authorization_code");
      address = buildRedirectUrl(response.redirectUri, { code, state });
    },
    { data: { redirect_uri, client_id, state, scope } },
  );
  if (isDone) replaceUrl(address);
}

function* onLoadOAuthClientData({ clientId }: OAuthAction<"onLoadOAuthClientData">): Workflow {
  yield* trackFetch(
    "getOauthClientData",
    clientId,
    function* () {
      const client = yield* cps(restApiClient.getOauthClientData, clientId);
      if (!client) throw new Error("OAuth client not fetched");
      yield* put(oAuthActions.onLoadOAuthClientDataSuccess(client));
    },
    { data: { clientId } },
  );
}

/** Opens the page of an external application on which the user can allow the connection. */
function* onRedirectToAuthorizeOAuth1({
  applicationName,
  apiKey,
  oauthSecret,
  pathToRedirectAfterAuthorization,
}: OAuthAction<"onRedirectToAuthorizeOAuth1">): Workflow {
  let address = "";
  const isDone = yield* trackRequest("redirectToAuthorizeOAuth1", applicationName, function* () {
    const { organizationId } = yield* select(selectCurrentIds);
    const response = yield* cps(
      restApiClient.getOAuth1AuthorizationExternalUrl,
      applicationName,
      organizationId,
      apiKey,
      oauthSecret,
      pathToRedirectAfterAuthorization,
    );
    address = buildRedirectUrl(response);
  });
  if (isDone) openUrl(address);
}

/**
 * Completes the connection after the user has allowed it on the page of the external application.
 */
function* onAuthorizeOAuth1({
  applicationName,
  oauthToken,
  oauthVerifier,
}: OAuthAction<"onAuthorizeOAuth1">): Workflow {
  yield* trackRequest("authorizeOAuth1", applicationName, function* () {
    const { organizationId } = yield* select(selectCurrentIds);
    yield* cps(
      restApiClient.authorizeOAuth1,
      applicationName,
      organizationId,
      oauthToken,
      oauthVerifier,
    );
    yield* putWriteResult(oAuthActions.onSetIsOAuth1Authorized(applicationName, true));
  });
}

const connectedAppsRequest = { requestType: "fetchOAuth1AuthorizedApplications" } as const;

function* onFetchOAuth1AuthorizedApplications(): Workflow {
  yield* trackFetch(connectedAppsRequest.requestType, null, function* () {
    const { organizationId } = yield* select(selectCurrentIds);
    const names = yield* cps(restApiClient.fetchOAuth1AuthorizedApplications, organizationId);
    yield* put(oAuthActions.onSetOAuth1AuthorizedApplications(listOf(text)(names) ?? []));
  });
}

function* onFetchOAuth1AuthorizedApplicationsIfDidNotFetchAlready(): Workflow {
  if (yield* select(requestSelectors.selectIsRequestRepeatable, connectedAppsRequest)) {
    yield* onFetchOAuth1AuthorizedApplications();
  }
}

function* onDeauthorizeOAuth1({ applicationName }: OAuthAction<"onDeauthorizeOAuth1">): Workflow {
  yield* trackRequest("deauthorizeOAuth1", null, function* () {
    const { organizationId } = yield* select(selectCurrentIds);
    yield* edit(
      [oAuthActions.onSetIsOAuth1Authorized(applicationName, false)],
      () => send(restApiClient.deauthorizeOAuth1, applicationName, organizationId),
      { revertOnFailure: true },
    );
  });
}
