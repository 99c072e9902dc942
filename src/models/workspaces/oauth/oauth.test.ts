import { getPageQuery, openUrl, replaceUrl } from "@/platform/page";
import { generateUuid } from "@/store/ids";
import { clientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { oAuthActions } from "./actions";
import type { OAuth2Client } from "./OAuth2Client";

jest.mock("@/platform/page");

const client = clientForTestFile();
const { state, dispatch, hasEnded } = client;
const isConnected = (name: string) => state().OAuthModel.isOAuth1Authorized.get(name);

beforeAll(() => client.signIn("anna"));

test("sends the user back to an external app with an authorization code", async () => {
  const app = { name: "Calendar", redirectUris: ["calendar://back?from=us"] };
  const mia = await client.signInElsewhere("mia");
  const { response } = await mia.call(`PUT apps/${generateUuid()}`, app);
  const { id } = (response as { oAuthClient: OAuth2Client }).oAuthClient;
  const clientId = id ?? "";
  dispatch(oAuthActions.onLoadOAuthClientData(clientId));
  await hasEnded("getOauthClientData", clientId);
  expect(state().OAuthModel.clientsData.get(clientId)?.name).toBe("Calendar");

  const [redirect_uri] = app.redirectUris;
  jest.mocked(getPageQuery).mockReturnValue({ redirect_uri, client_id: clientId, state: "1" });
  dispatch(oAuthActions.onAuthorizeOAuth2());
  await hasEnded("authorizeOAuth2", clientId);
  expect(replaceUrl).toHaveBeenCalledWith(
    expect.stringMatching(/^calendar:\/\/back\?from=us&code=[\w-]+&state=1$/),
  );
});

test("connects the workspace to an external application, and disconnects it again", async () => {
  const secrets = ["key-of-ours", "secret-of-ours"] as const;
  const connect = () => {
    dispatch(oAuthActions.onRedirectToAuthorizeOAuth1("trello", ...secrets, "/settings"));
    return hasEnded("redirectToAuthorizeOAuth1", "trello");
  };
  await client.control("POST faults", { path: "oauth1/*/*", status: 500, times: 1 });
  await connect();
  expect(state().RequestModel.error.size).toBe(1);
  expect(JSON.stringify(state().RequestModel)).not.toMatch(/of-ours/);
  await connect();
  expect(openUrl).toHaveBeenCalledWith("https://trello.test/authorize");

  dispatch(oAuthActions.onAuthorizeOAuth1("trello", "token", "verifier"));
  await until(() => isConnected("trello"));

  const disconnect = async () => {
    dispatch(oAuthActions.onDeauthorizeOAuth1("trello"));
    expect(isConnected("trello")).toBe(false);
    await hasEnded("deauthorizeOAuth1");
    return isConnected("trello");
  };
  await client.control("POST faults", { path: "oauth1/*/*", status: 500, times: 1 });
  expect(await disconnect()).toBe(true);
  expect(await disconnect()).toBe(false);
});
