import { Map as Table } from "immutable";
import { ApiErrorType } from "@/client/apiErrorType";
import { reportError } from "@/client/reportError";
import { VendaroClient } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { usersActions } from "@/models/accounts/users/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import type { AnyAction } from "@/store/actions";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { batchActions } from "@/store/batchActions";
import { cps, put, select, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import {
  anything,
  defineRecord,
  entity,
  field,
  listOf,
  text,
  type Entity,
  type RecordOf,
} from "@/store/records";
import { requestActions, type StatusDetails } from "@/store/requests/actions";
import { APIResultStatus, RequestStatus } from "@/store/requests/requestEnums";
import { trackRequest } from "@/store/requests/trackRequest";
import { HumanMessageKind } from "@/store/results/actionResult";
import { organizationsActions, type OrganizationsAction } from "./actions";
import { selectCurrentIds } from "./currentIds";
import { organizationPeopleSelectors } from "./organizationPeopleSelectors";

const { restApiClient } = VendaroClient;
const { selectKnownUserByEmail } = organizationPeopleSelectors;

/** Result of inviting one email address. */
const InvitationResult = defineRecord({
  /** 0 for success, or an error code. */
  status: field(anything),
  email: field(text),
  userId: field(text),
  user: field(entity),
  /** Conversation between the inviter and the invited user. */
  project: field(entity),
});
type InvitationResult = RecordOf<typeof InvitationResult>;

const parseInvitations = listOf(InvitationResult.from);

/** Whether an email address was invited. The request stores a list of these objects as its data. */
export interface InvitationOutcome {
  readonly email: string;
  readonly isInvited: boolean;
}

/**
 * Invites users to the current workspace. The service creates a conversation between the inviter
 * and each invited user. Returns the result for each user, or null if the whole invitation failed.
 */
export function* onInviteUsersToOrganization({
  payload: { users },
}: OrganizationsAction<"onInviteUsersToOrganization">): Workflow<
  readonly InvitationResult[] | null
> {
  const { userId: ownId, organizationId } = yield* select(selectCurrentIds);
  const requestType = "inviteUsersToConversations";
  const record = (status: RequestStatus, details?: StatusDetails) =>
    put(requestActions.onSetRequestStatus(requestType, organizationId, status, details));
  const invited: { readonly email: string; readonly userId: string }[] = [];
  try {
    yield* record(RequestStatus.LOADING);
    for (const { email, userId = generateUuid("user") } of users) {
      if (yield* select(selectKnownUserByEmail, { email })) throw createAlreadyMemberError();
      yield* put(usersActions.onCreateUser({ id: userId, email }));
      invited.push({ email, userId });
    }
    const response = yield* cps(restApiClient[requestType], organizationId, invited);
    const invitations = parseInvitations(response);
    if (!invitations) throw new Error("The answer does not say who is invited");

    const accepted: Entity[] = [];
    for (const invitation of invitations) {
      const { status, user, userId } = invitation;
      if (status === APIResultStatus.OK && user) {
        accepted.push(user);
        yield* put(batchActions(createInvitedUserActions(ownId, user, invitation.project)));
      } else {
        const address = invited.find((person) => person.userId === userId)?.email;
        yield* showInvitationError(invitation, text(user?.email) ?? address);
      }
    }
    // Remove users who could not be invited. Also remove the temporary users for email addresses
    // that already had an account, because the service has returned these users with other ids.
    yield* removeTemporaryUsers(
      invited.filter(({ userId }) => !accepted.some(({ id }) => id === userId)),
    );
    yield* record(RequestStatus.SUCCESS, {
      data: invited.map(({ email }): InvitationOutcome => ({
        email,
        isInvited: accepted.some((user) => isSameEmail(text(user.email), email)),
      })),
    });
    return invitations;
  } catch (error) {
    reportError(error, { userIds: invited.map(({ userId }) => userId) });
    yield* record(RequestStatus.FAILURE, { error });
    yield* removeTemporaryUsers(invited);
    return null;
  }
}

const createAlreadyMemberError = () =>
  Object.assign(new Error("User already exists"), {
    code: ApiErrorType.USER_ALREADY_IN_ORGANIZATION,
  });

const isSameEmail = (a: string | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

const createInvitedUserActions = (
  ownId: string,
  user: Entity,
  conversation: Entity | undefined,
): readonly AnyAction[] => [
  usersActions.onCreateUser(user),
  ...(conversation
    ? [
        projectsActions.onCreateProjectData(conversation),
        projectsActions.onCreateProjectPeopleIds(conversation.id, [ownId, user.id]),
        projectsActions.onCreateProjectPeopleRole(
          conversation.id,
          Table([
            [ownId, ProjectPeopleRole.MANAGER],
            [user.id, ProjectPeopleRole.MEMBER],
          ]),
        ),
      ]
    : []),
];

function* removeTemporaryUsers(users: readonly { readonly userId: string }[]): Workflow {
  if (users.length === 0) return;
  yield* put(batchActions(users.map(({ userId }) => usersActions.onDeleteUser(userId))));
}

function* showInvitationError({ status, userId = "" }: InvitationResult, email = ""): Workflow {
  const alert = createAlertContent(
    HumanMessageKind.error,
    status === ApiErrorType.USER_ALREADY_IN_ORGANIZATION
      ? i18n.t("{{email}} already is a member of your workspace.", { email })
      : i18n.t("Something went wrong and we can’t invite {{email}} to conversation", { email }),
  );
  yield* put(popUpAlertsActions.onAddAlert(alert, `InviteUserFailed:${userId}`));
  reportError(new Error(`User invitation error: ${String(status)}`), { userId });
}

/** Returns the id of the user with this email address. Invites the user if necessary. */
export function* createUserIfNotExisting(
  email: string,
  userId?: string,
): Workflow<string | undefined> {
  const known = yield* select(selectKnownUserByEmail, { email });
  if (known) return known.id;
  const invitations = yield* onInviteUsersToOrganization(
    organizationsActions.onInviteUsersToOrganization([{ email, userId }]),
  );
  if (!invitations) throw new Error("User not invited to organization");
  return invitations[0]?.user?.id;
}

/** Invites guests, who will see only the given spaces. */
export function* onInviteGuestsToOrganization({
  payload: { guestsEmails, projectIds },
}: OrganizationsAction<"onInviteGuestsToOrganization">): Workflow {
  const { userId: ownId, organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest("inviteGuestsToOrganization", organizationId, function* () {
    const response = yield* cps(
      restApiClient.inviteGuestsToOrganization,
      organizationId,
      guestsEmails,
      projectIds,
    );
    for (const invitation of parseInvitations(response) ?? []) {
      const { status, user, email, project } = invitation;
      if (status !== APIResultStatus.OK) yield* showInvitationError(invitation, email);
      else if (user) yield* put(batchActions(createInvitedUserActions(ownId, user, project)));
    }
  });
}

export function* onResendInvitation({
  payload: { userId },
}: OrganizationsAction<"onResendInvitation">): Workflow {
  yield* trackRequest(
    "resendInvitationToOrganization",
    userId,
    function* () {
      const { organizationId } = yield* select(selectCurrentIds);
      yield* cps(restApiClient.resendInvitationToOrganization, organizationId, userId);
    },
    { data: { userId } },
  );
}

export function* onGenerateInvitationLink({
  payload: { userId },
}: OrganizationsAction<"onGenerateInvitationLink">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest(
    "generateInvitationLink",
    [organizationId, userId],
    function* () {
      const link = yield* cps(restApiClient.generateInvitationLink, organizationId, userId);
      yield* put(organizationsActions.onSetUserInvitationLink(userId, text(link) ?? ""));
    },
    { data: { userId } },
  );
}
