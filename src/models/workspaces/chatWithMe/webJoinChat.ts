import { VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { credentialsSelectors } from "@/models/accounts/credentials/webSelectors";
import {
  onSignInWithGoogleAccount,
  onSignUpWithGoogleAccount,
} from "@/models/accounts/currentUser/googleSignIn";
import { onSignIn, onSignUp } from "@/models/accounts/currentUser/passwordSignIn";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { onSignOut } from "@/models/accounts/currentUser/signOut";
import { usersActions } from "@/models/accounts/users/actions";
import { splitFullName } from "@/models/accounts/users/userNames";
import { makeConversationLink } from "@/models/live/web/pageLinks";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { openPagePath } from "@/platform/page";
import { cps, put, select, waitFor, type Workflow } from "@/store/effects";
import { generateConversationId } from "@/store/ids";
import { modalsActions, ModalType } from "@/store/modals/actions";
import { parseEntities, entity, asObject } from "@/store/records";
import { ResponseCode } from "@/store/requests/requestEnums";
import { ABANDONED, trackRequest } from "@/store/requests/trackRequest";
import type { RootState } from "@/store/rootState";
import { selectFromWebState } from "@/store/webState";
import type { ChatWithMeAction } from "./actions";
import { chatWithMeSelectors } from "./webSelectors";
import type { ChatWithMeState } from "./webReducer";

const { restApiClient } = VendaroClient;

/** Adds the user to the inviter's workspace, and opens the direct chat with the inviter. */
export function* onJoinChat({ payload }: ChatWithMeAction<"onJoinChat">): Workflow {
  const { invitationToken, isSigningUp } = payload;
  let conversationId = "";
  const wasSignedIn = yield* select(currentUserSelectors.isAuthenticated);
  const isDone = yield* trackRequest("joinChatWithMe", invitationToken, function* () {
    // Read the credentials and the inviter now, because signing out clears them.
    const credentials = yield* select(selectCredentials);
    const inviter = yield* selectFromWebState(chatWithMeSelectors.selectChatWithMeDomain);
    if (wasSignedIn && isSigningUp) yield* onSignOut();
    if (!wasSignedIn || isSigningUp) {
      yield* signInOrUp(payload, credentials);
      // Fail without an alert, because the sign-in has already reported the reason.
      if (!(yield* select(currentUserSelectors.isAuthenticated))) return ABANDONED;
    }
    try {
      conversationId = yield* openInviterWorkspace(invitationToken, inviter);
      return undefined;
    } catch (error) {
      if (wasSignedIn || !hasErrorCode(error, ResponseCode.RESOURCE_NOT_FOUND)) throw error;
      return ABANDONED;
    }
  });
  if (isDone) openPagePath(makeConversationLink(conversationId));
}

const selectCredentials = (state: RootState) => ({
  username: credentialsSelectors.selectEmail(state),
  password: credentialsSelectors.selectPassword(state),
  ...splitFullName(credentialsSelectors.selectFullName(state)),
});

function* signInOrUp(
  { isSigningUp, isAuthenticatingWithGoogle, token }: ChatWithMeAction<"onJoinChat">["payload"],
  credentials: ReturnType<typeof selectCredentials>,
): Workflow {
  if (isAuthenticatingWithGoogle) {
    yield* isSigningUp ? onSignUpWithGoogleAccount({ token }) : onSignInWithGoogleAccount({});
    // If the account already exists, another workflow signs the user in. Wait for that workflow.
    yield* waitFor((state) => !currentUserSelectors.selectIsLoggingIn(state));
  } else {
    yield* isSigningUp ? onSignUp(credentials) : onSignIn(credentials);
  }
}

/** Opens the inviter's workspace, after joining it if necessary. Returns the id of the chat. */
function* openInviterWorkspace(
  invitationToken: string,
  inviter: ChatWithMeState,
): Workflow<string> {
  const { userId: inviterId, organizationId } = inviter;
  if (!inviterId || !organizationId) throw new Error("Nobody knows whose invitation it is");
  const current = yield* select(selectCurrentIds);
  if (current.organizationId !== organizationId) {
    if (current.userId !== inviterId) yield* joinInviterWorkspace(invitationToken);
    yield* put(organizationsActions.onSwitchOrganization(organizationId, false, true));
  }
  return generateConversationId([inviterId, current.userId], organizationId);
}

function* joinInviterWorkspace(invitationToken: string): Workflow {
  const response = yield* cps(restApiClient.joinChatWithMe, invitationToken);
  const { invitedUser, userOrganizations } = asObject(response);
  const userId = entity(invitedUser)?.id ?? "";
  const organizationIds = parseEntities(userOrganizations).map(({ id }) => id);
  yield* put(organizationsActions.onBatchOrganizationsData(userOrganizations, userId));
  yield* put(usersActions.onCreateUserOrganizations(userId, organizationIds));
  yield* put(modalsActions.onOpenModal(ModalType.POST_INVITATION_MODAL));
}
