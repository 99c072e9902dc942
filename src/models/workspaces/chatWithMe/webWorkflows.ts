import { VendaroClient } from "@/client/serviceContainer";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { extensionsActions } from "@/models/workspaces/extensions/actions";
import {
  ExtensionNamespace,
  RelationType,
  TargetType,
} from "@/models/workspaces/extensions/extensionEnums";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { send } from "@/store/edits/edit";
import { putWriteResult } from "@/store/edits/putWriteResult";
import { cps, put, select, takeLatest, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { entity, asObject, text } from "@/store/records";
import { trackRequest } from "@/store/requests/trackRequest";
import { chatWithMeActions, type ChatWithMeAction } from "./actions";
import { onJoinChat } from "./webJoinChat";

const { restApiClient } = VendaroClient;
const { CHAT_WITH_ME } = ExtensionNamespace;
const { selectCurrentUserInOrganizationId } = organizationPeopleSelectors;

/** Creates and fetches the user's own invitation link. */
export function* chatWithMeWorkflows(): Workflow {
  yield* takeLatest(chatWithMeActions.onGenerateInvitationToken, onGenerateInvitationToken);
  yield* takeLatest(chatWithMeActions.onFetchInvitationToken, onFetchInvitationToken);
}

/**
 * Handles invitation links of other users. Joining a chat can sign the user out and in again, so
 * these workflows must keep running when the session ends.
 */
export function* invitationWorkflows(): Workflow {
  yield* takeLatest(chatWithMeActions.onJoinChat, onJoinChat);
  yield* takeLatest(chatWithMeActions.onFetchInvitationData, onFetchInvitationData);
}

function* onGenerateInvitationToken({
  payload: { showAlert },
}: ChatWithMeAction<"onGenerateInvitationToken">): Workflow {
  const userInOrganizationId = yield* select(selectCurrentUserInOrganizationId);
  yield* trackRequest(
    "updateExtensionRelation",
    userInOrganizationId,
    function* () {
      const token = generateUuid("token");
      const relation = { token, userInOrganizationId };
      yield* send(
        restApiClient.updateExtensionRelation,
        CHAT_WITH_ME,
        RelationType.TOKEN,
        relation,
      );
      yield* putWriteResult(chatWithMeActions.onSetInvitationToken(token));
    },
    { data: { extensionNamespace: CHAT_WITH_ME }, showAlert },
  );
}

function* onFetchInvitationToken(): Workflow {
  const membershipId = (yield* select(selectCurrentUserInOrganizationId)) ?? "";
  const { USER_IN_ORGANIZATION } = TargetType;
  yield* put(
    extensionsActions.onFetchCustomRelation(CHAT_WITH_ME, USER_IN_ORGANIZATION, membershipId),
  );
}

/** Fetches the inviter. Opens the chat if the user is already in the inviter's workspace. */
function* onFetchInvitationData({
  payload: { invitationToken },
}: ChatWithMeAction<"onFetchInvitationData">): Workflow {
  yield* trackRequest("getChatWithMeInvitationData", invitationToken, function* () {
    const response = yield* cps(restApiClient.getChatWithMeInvitationData, invitationToken);
    const { user, userInOrganization, organization } = asObject(response);
    const inviterId = entity(user)?.id ?? null;
    const organizationId = text(asObject(userInOrganization).organizationId) ?? null;
    if (!inviterId && !organizationId) throw new Error("No invitation data found");
    const name = text(asObject(organization).name) ?? null;
    yield* put(chatWithMeActions.onFetchInvitationDataSuccess(inviterId, organizationId, name));
    if (inviterId) yield* put(usersActions.onCreateUser(user));

    const ownIds = yield* select(usersSelectors.selectCurrentUserOrganizationIds);
    const isSignedIn = yield* select(currentUserSelectors.isAuthenticated);
    if (isSignedIn && ownIds.includes(organizationId ?? "")) {
      yield* onJoinChat(chatWithMeActions.onJoinChat(invitationToken));
    }
  });
}
