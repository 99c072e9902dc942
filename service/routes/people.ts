import { ApiErrorType } from "../../src/client/apiErrorType";
import { isAdmin, roleIn, see } from "../access";
import type { Data } from "../Data";
import type { Role, UserInOrganization } from "../entities";
import { customFieldsOf } from "../extensions";
import { emailAddress, listOf, newId, oneOf, readAll, text } from "../fields";
import { forbidden, notFound } from "../Refusal";
import { routes, type Call } from "../routing";
import { addConversation, addMember } from "../spaces";

export const peopleRoutes = routes({
  "GET organizations/{organizationId}/people": (call) => {
    const { data, params } = call;
    const { id: organizationId } = see(call, "organization", params.organizationId);
    const memberships = data.filter("userInOrganization", { organizationId });
    const byUser = <Value>(read: (membership: UserInOrganization) => Value) =>
      Object.fromEntries(memberships.map((membership) => [membership.userId, read(membership)]));
    return {
      organizationPeople: memberships.map(({ userId }) => ({
        ...data.get("user", userId),
        isOnline: data.online.has(userId),
      })),
      organizationPeopleRole: byUser(({ role }) => role),
      organizationPeopleStatus: byUser(({ entityStatus }) => entityStatus),
      userInOrganizationIds: byUser(({ id }) => id),
      userInOrganizationCustomFields: customFieldsOf(
        data,
        memberships.map(({ id }) => id),
      ),
    };
  },

  // There is one owner: whoever gives the workspace away stays as a member.
  "PATCH organizations/{organizationId}/people/{userId}/role": (call) => {
    const { role } = readAll(call.body, { role: oneOf<Role>("owner", "admin", "member", "guest") });
    const { own, other } = managed(call);
    if (role === "owner") {
      if (own.role !== "owner") throw forbidden();
      call.data.update("userInOrganization", own.id, { role: "member" });
    }
    return call.data.update("userInOrganization", other.id, { role });
  },

  "PATCH organizations/{organizationId}/people/deactivate/{userId}": (call) =>
    call.data.update("userInOrganization", managed(call).other.id, { entityStatus: "deleted" }),

  "PATCH organizations/{organizationId}/people/reactivate/{userId}": (call) =>
    call.data.update("userInOrganization", managed(call).other.id, { entityStatus: "exists" }),

  // Each invited person gets a conversation with whoever invites.
  "PUT organizations/{organizationId}/conversations/people": (call) => {
    const { data, person, params, body } = call;
    const { id: organizationId } = see(call, "organization", params.organizationId);
    if (roleIn(data, person.id, organizationId) === "guest") throw forbidden();
    const { users } = readAll(body, {
      users: listOf((user) => readAll(user, { email: emailAddress, userId: text })),
    });
    return users.map(({ email, userId }) => {
      const user = data.find("user", { email }) ?? addInvited(data, userId, email);
      const known = data.find("userInOrganization", { userId: user.id, organizationId });
      if (known || user.status === "deleted") {
        const { USER_ALREADY_IN_ORGANIZATION, ACCOUNT_DELETED } = ApiErrorType;
        const status = known ? USER_ALREADY_IN_ORGANIZATION : ACCOUNT_DELETED;
        return { status, user, userId: user.id };
      }
      addMember(data, organizationId, user.id, "member");
      const project = addConversation(data, organizationId, [person.id, user.id]);
      return { status: 0, user, userId: user.id, project };
    });
  },

  // No e-mail goes out from here.
  "POST organizations/{organizationId}/people/{userId}/resendInvitation": (call) => {
    see(call, "organization", call.params.organizationId);
    see(call, "user", call.params.userId);
  },
});

/** The memberships of who calls, an administrator, and of the person whom the call is about. */
function managed({ data, person, params }: Call<"organizationId" | "userId">) {
  const { organizationId, userId } = params;
  const entityStatus = "exists";
  const own = data.find("userInOrganization", { userId: person.id, organizationId, entityStatus });
  const other = data.find("userInOrganization", { userId, organizationId });
  if (!own || !other) throw notFound();
  if (!isAdmin(own.role) || other.role === "owner") throw forbidden();
  return { own, other };
}

const addInvited = (data: Data, userId: string, email: string) =>
  data.insert("user", {
    id: newId(data, "user", userId),
    email,
    firstName: "",
    lastName: "",
    registrationStatus: "pending",
    status: "exists",
  });
