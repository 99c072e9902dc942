import { Map as Table } from "immutable";
import { ApiErrorType } from "@/client/apiErrorType";
import { reportError } from "@/client/reportError";
import { VendaroClient } from "@/client/serviceContainer";
import { i18n } from "@/i18n/i18nSetup";
import { usersActions } from "@/models/accounts/users/actions";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import type { AnyAction } from "@/store/actions";
import { alertOf, popUpAlertsActions } from "@/store/alerts/actions";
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

/** What became of one invited address. */
const Invitation = defineRecord({
  /** 0, or an error code. */
  status: field(anything),
  email: field(text),
  userId: field(text),
  user: field(entity),
  /** The conversation of both sides. */
  project: field(entity),
});
type Invitation = RecordOf<typeof Invitation>;

const readInvitations = listOf(Invitation.from);

/** Whether an address was accepted. The request's success has a list of these as its data. */
export interface InvitationOutcome {
  readonly email: string;
  readonly isInvited: boolean;
}

/**
 * Invites people to the current workspace; each gets a conversation with the inviter. Gives what the
 * service says of each, or null where nobody could be invited.
 */
export function* onInviteUsersToOrganization({
  payload: { users },
}: OrganizationsAction<"onInviteUsersToOrganization">): Workflow<readonly Invitation[] | null> {
  const { userId: ownId, organizationId } = yield* select(selectCurrentIds);
  const requestType = "inviteUsersToConversations";
  const record = (status: RequestStatus, details?: StatusDetails) =>
    put(requestActions.onSetRequestStatus(requestType, organizationId, status, details));
  const invited: { readonly email: string; readonly userId: string }[] = [];
  try {
    yield* record(RequestStatus.LOADING);
    for (const { email, userId = generateUuid("user") } of users) {
      if (yield* select(selectKnownUserByEmail, { email })) throw alreadyMember();
      yield* put(usersActions.onCreateUser({ id: userId, email }));
      invited.push({ email, userId });
    }
    const answer = yield* cps(restApiClient[requestType], organizationId, invited);
    const invitations = readInvitations(answer);
    if (!invitations) throw new Error("The answer does not say who is invited");

    const accepted: Entity[] = [];
    for (const invitation of invitations) {
      const { status, user, userId } = invitation;
      if (status === APIResultStatus.OK && user) {
        accepted.push(user);
        yield* put(batchActions(storeInvited(ownId, user, invitation.project)));
      } else {
        const address = invited.find((person) => person.userId === userId)?.email;
        yield* tellOfRefusal(invitation, text(user?.email) ?? address);
      }
    }
    // The service may know the address, and then the person keeps the id that it has for them.
    yield* forgetUsers(invited.filter(({ userId }) => !accepted.some(({ id }) => id === userId)));
    yield* record(RequestStatus.SUCCESS, {
      data: invited.map(({ email }): InvitationOutcome => ({
        email,
        isInvited: accepted.some((user) => isSameAddress(text(user.email), email)),
      })),
    });
    return invitations;
  } catch (error) {
    reportError(error, { userIds: invited.map(({ userId }) => userId) });
    yield* record(RequestStatus.FAILURE, { error });
    yield* forgetUsers(invited);
    return null;
  }
}

const alreadyMember = () =>
  Object.assign(new Error("User already exists"), {
    code: ApiErrorType.USER_ALREADY_IN_ORGANIZATION,
  });

const isSameAddress = (a: string | undefined, b: string) => a?.toLowerCase() === b.toLowerCase();

const storeInvited = (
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

function* forgetUsers(users: readonly { readonly userId: string }[]): Workflow {
  if (users.length === 0) return;
  yield* put(batchActions(users.map(({ userId }) => usersActions.onDeleteUser(userId))));
}

function* tellOfRefusal({ status, userId = "" }: Invitation, email = ""): Workflow {
  const alert = alertOf(
    HumanMessageKind.error,
    status === ApiErrorType.USER_ALREADY_IN_ORGANIZATION
      ? i18n.t("{{email}} already is a member of your workspace.", { email })
      : i18n.t("Something went wrong and we can’t invite {{email}} to conversation", { email }),
  );
  yield* put(popUpAlertsActions.onAddAlert(alert, `InviteUserFailed:${userId}`));
  reportError(new Error(`User invitation error: ${String(status)}`), { userId });
}

/** Gives the id of the person with an address, whom it invites to the workspace if need be. */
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

/** Invites people who will see nothing but the given spaces. */
export function* onInviteGuestsToOrganization({
  payload: { guestsEmails, projectIds },
}: OrganizationsAction<"onInviteGuestsToOrganization">): Workflow {
  const { userId: ownId, organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest("inviteGuestsToOrganization", organizationId, function* () {
    const answer = yield* cps(
      restApiClient.inviteGuestsToOrganization,
      organizationId,
      guestsEmails,
      projectIds,
    );
    for (const invitation of readInvitations(answer) ?? []) {
      const { status, user, email, project } = invitation;
      if (status !== APIResultStatus.OK) yield* tellOfRefusal(invitation, email);
      else if (user) yield* put(batchActions(storeInvited(ownId, user, project)));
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
