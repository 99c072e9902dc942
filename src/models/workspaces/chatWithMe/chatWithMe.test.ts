import { credentialsActions } from "@/models/accounts/credentials/actions";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import { ExtensionNamespace } from "@/models/workspaces/extensions/extensionEnums";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { openPagePath } from "@/platform/page";
import { generateConversationId, generateUuid } from "@/store/ids";
import { requestSelectors } from "@/store/requests/selectors";
import { idOf } from "../../../../service/scenarios";
import { webClientForTestFile } from "../../../../test/client";
import { createIdentityToken } from "../../../../test/identityToken";
import { until } from "../../../../test/until";
import { chatWithMeActions } from "./actions";
import { chatWithMeSelectors } from "./webSelectors";

jest.mock("@/platform/page");

const client = webClientForTestFile();
const { state, dispatch } = client;
const { selectInvitationToken, selectInvitationOrganizationName } = chatWithMeSelectors;

const getJoinStatus = (token: string) =>
  requestSelectors.selectRequestStatus(state(), { requestType: "joinChatWithMe", objectId: token });

/** Creates an invitation link for Adam, opens it, and returns its token. */
async function openInvitationLink() {
  const token = generateUuid();
  const adam = await client.signInElsewhere("adam");
  const userInOrganizationId = idOf("acme adam");
  await adam.call("PATCH extension/chat-with-me/token", { token, userInOrganizationId });
  dispatch(chatWithMeActions.onFetchInvitationData(token));
  await until(() => selectInvitationOrganizationName(state()) === "Acme");
  return token;
}

function type(email: string, password: string) {
  dispatch(credentialsActions.onEmailChange(email));
  dispatch(credentialsActions.onPasswordChange(password));
  dispatch(credentialsActions.onFullNameChange("Nina Nowa"));
}

test("creates and fetches the user's invitation link", async () => {
  await client.signIn("anna");
  expect(selectInvitationToken(state())).toBeNull();
  dispatch(chatWithMeActions.onGenerateInvitationToken());
  await until(() => client.takeAlerts().includes("Generated new invitation link."));
  const token = selectInvitationToken(state());
  dispatch(chatWithMeActions.onSetInvitationToken("forgotten"));
  dispatch(chatWithMeActions.onFetchInvitationToken());
  await until(() => selectInvitationToken(state()) === token);
});

test("opens the chat immediately when the user is already in the inviter's workspace", async () => {
  const token = await openInvitationLink();
  await until(() => getJoinStatus(token) === "SUCCESS");
  const conversationId = generateConversationId([idOf("anna"), idOf("adam")], idOf("acme"));
  expect(openPagePath).toHaveBeenLastCalledWith(`/conversations/${conversationId}`);
});

test("signs up a new user who joins through an invitation link", async () => {
  const token = await openInvitationLink();
  type("nina@vendaro.test", "secret");
  dispatch(chatWithMeActions.onJoinChat(token, true));
  await until(() => usersSelectors.selectCurrentUserEmail(state()) === "nina@vendaro.test");
  await until(() => selectCurrentIds(state()).organizationId === idOf("acme"));
  const { userId } = selectCurrentIds(state());
  const conversationId = generateConversationId([userId, idOf("adam")], idOf("acme"));
  expect(openPagePath).toHaveBeenLastCalledWith(`/conversations/${conversationId}`);
  await until(() => {
    // Repeat the fetch, because opening the workspace may have cancelled it.
    dispatch(extensionsActions.onFetchOrganizationExtensions([ExtensionNamespace.CHAT_WITH_ME]));
    return chatWithMeSelectors.selectIsCurrentUserOrganizationGuestInvitedByLink(state());
  });
});

test("does not join the chat when the sign-in fails", async () => {
  dispatch(currentUserActions.onSignOut());
  await until(() => client.actions.includes("CurrentUserModel/onAuthenticationDeleteSuccess"));
  const token = await openInvitationLink();
  client.takeAlerts();
  type("nina@vendaro.test", "wrong");
  dispatch(chatWithMeActions.onJoinChat(token));
  await until(() => getJoinStatus(token) === "FAILURE");
  expect(client.takeAlerts()).toEqual([]);
});

test("opens the chat when a user signs up with a Google account that is already registered", async () => {
  const token = await openInvitationLink();
  dispatch(chatWithMeActions.onJoinChat(token, true, true, createIdentityToken("nora")));
  await until(() => selectCurrentIds(state()).organizationId === idOf("acme"));
  const conversationId = generateConversationId([idOf("nora"), idOf("adam")], idOf("acme"));
  expect(openPagePath).toHaveBeenLastCalledWith(`/conversations/${conversationId}`);
});
