import { randomUUID } from "node:crypto";
import { ApiErrorType } from "@/client/apiErrorType";
import { isAdmin, canUserInvite, refuseGuest, getWorkspaceRole, getVisible } from "../access";
import type { Data } from "../Data";
import type { Project, Role, UserInOrganization } from "../entities";
import { getCustomFields } from "../extensions";
import { emailAddress, listOf, checkNewId, oneOf, parseFields, text } from "../fields";
import { forbidden, notFound } from "../Refusal";
import { routes, type Call } from "../routing";
import { addConversation, addWorkspaceMember, join } from "../spaces";

export const peopleRoutes = routes({
  "GET organizations/{organizationId}/people": (call) => {
    const { data, params } = call;
    const { id: organizationId } = getVisible(call, "organization", params.organizationId);
    const memberships = data.filter("userInOrganization", { organizationId });
    const byUser = <Value>(read: (membership: UserInOrganization) => Value) =>
      Object.fromEntries(memberships.map((membership) => [membership.userId, read(membership)]));
    return {
      organizationPeople: memberships.map(({ userId }) => ({
        ...data.get("user", userId),
        isOnline: data.onlineUserIds.has(userId),
      })),
      organizationPeopleRole: byUser(({ role }) => role),
      organizationPeopleStatus: byUser(({ entityStatus }) => entityStatus),
      userInOrganizationIds: byUser(({ id }) => id),
      userInOrganizationCustomFields: getCustomFields(
        data,
        memberships.map(({ id }) => id),
      ),
    };
  },

  // Changes a member's role. If the new role is "owner", the previous owner becomes a member.
  "PATCH organizations/{organizationId}/people/{userId}/role": (call) => {
    const { role } = parseFields(call.body, {
      role: oneOf<Role>("owner", "admin", "member", "guest"),
    });
    // Accept a repeat after a lost response: the previous owner, who sends it, is a member by now.
    const { organizationId, userId } = call.params;
    if (
      getWorkspaceRole(call.data, userId, getVisible(call, "organization", organizationId).id) ===
      role
    )
      return;
    const { own, other } = getOwnAndOtherMembership(call);
    if (isAdmin(role) && own.role !== "owner") throw forbidden();
    if (role === "owner") {
      // A deactivated member or a bot could never transfer the workspace back.
      const mayOwn = other.entityStatus === "exists" && !call.data.get("user", other.userId)?.isBot;
      if (!mayOwn) throw forbidden();
      call.data.update("userInOrganization", own.id, { role: "member" });
    }
    return call.data.update("userInOrganization", other.id, { role });
  },

  "PATCH organizations/{organizationId}/people/deactivate/{userId}": (call) =>
    call.data.update("userInOrganization", getOwnAndOtherMembership(call).other.id, {
      entityStatus: "deleted",
    }),

  "PATCH organizations/{organizationId}/people/reactivate/{userId}": (call) => {
    const { id, userId } = getOwnAndOtherMembership(call).other;
    if (call.data.get("user", userId)?.status === "deleted") throw forbidden();
    return call.data.update("userInOrganization", id, { entityStatus: "exists" });
  },

  "PUT organizations/{organizationId}/conversations/people": (call) => {
    const { users } = parseFields(call.body, {
      users: listOf((user) => parseFields(user, { email: emailAddress, userId: text })),
    });
    return users.map(({ email, userId }) => invite(call, email, "member", userId));
  },

  // Guests see only the spaces to which they are invited.
  "POST organizations/{organizationId}/people/inviteGuests": (call) => {
    const { guestMails, projectIds } = parseFields(call.body, {
      guestMails: listOf(emailAddress),
      projectIds: listOf(text),
    });
    const spaces = projectIds.map((id) => getVisible(call, "project", id));
    const isOpenTo = (space: Project) =>
      space.projectType === "project" && canUserInvite(call.data, call.person.id, space);
    if (!spaces.every(isOpenTo)) throw forbidden();
    return guestMails.map((email) => {
      const invitation = invite(call, email, "guest");
      if (invitation.status === 0) {
        for (const space of spaces) join(call.data, space, invitation.userId, "member");
      }
      return { ...invitation, email };
    });
  },

  // Only checks the request, because this local service sends no emails.
  "POST organizations/{organizationId}/people/{userId}/resendInvitation": (call) => {
    getInvitedUserId(call);
  },

  // An invited user can also join without this link, by signing up with the invited email address.
  "GET organizations/{organizationId}/people/{userId}/generateInvitationLink": (call) =>
    `${call.address}/?invited=${call.data.createInvitationToken(getInvitedUserId(call))}`,
});

/** Adds a user to a workspace, and creates a conversation with the inviting user. */
function invite(
  call: Call<"organizationId">,
  email: string,
  role: Role,
  newUserId: string = randomUUID(),
) {
  const { data, person, params } = call;
  const { organizationId } = params;
  refuseGuest(call, organizationId);
  const user = data.find("user", { email }) ?? addInvitedUser(data, newUserId, email);
  const userId = user.id;
  const known = data.find("userInOrganization", { userId, organizationId });
  if (known || user.status === "deleted") {
    const { USER_ALREADY_IN_ORGANIZATION, ACCOUNT_DELETED } = ApiErrorType;
    return { status: known ? USER_ALREADY_IN_ORGANIZATION : ACCOUNT_DELETED, user, userId };
  }
  addWorkspaceMember(data, organizationId, userId, role);
  return {
    status: 0,
    user,
    userId,
    project: addConversation(data, organizationId, [person.id, userId]),
  };
}

/** Returns the id of an invited user. Refuses requests from guests, who may not invite users. */
function getInvitedUserId(call: Call<"organizationId" | "userId">): string {
  const { organizationId, userId } = call.params;
  refuseGuest(call, organizationId);
  if (!getWorkspaceRole(call.data, userId, organizationId)) throw notFound();
  return userId;
}

/**
 * Returns the memberships of the signed-in user and of the user to be changed. Refuses the request
 * if the signed-in user is not an admin, or if the other user is the owner.
 */
function getOwnAndOtherMembership({ data, person, params }: Call<"organizationId" | "userId">) {
  const { organizationId, userId } = params;
  const entityStatus = "exists";
  const own = data.find("userInOrganization", { userId: person.id, organizationId, entityStatus });
  const other = data.find("userInOrganization", { userId, organizationId });
  if (!own || !other) throw notFound();
  if (!isAdmin(own.role) || other.role === "owner") throw forbidden();
  return { own, other };
}

export const addInvitedUser = (data: Data, userId: string, email: string) =>
  data.insert("user", {
    id: checkNewId(data, "user", userId),
    email,
    firstName: "",
    lastName: "",
    registrationStatus: "pending",
    status: "exists",
  });
