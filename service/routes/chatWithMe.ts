import { getWorkspaceRole, getVisible } from "../access";
import type { Data } from "../Data";
import { setCustomField } from "../extensions";
import { nonEmptyText, parseFields, text } from "../fields";
import { forbidden } from "../Refusal";
import { routes, type Call } from "../routing";
import { addConversation, addWorkspaceMember } from "../spaces";

export const chatWithMeRoutes = routes({
  "GET extension/chat-with-me/user-in-organization/{targetId}/relationData": (call) => {
    const { id, userId } = getVisible(call, "userInOrganization", call.params.targetId);
    const own = userId === call.person.id && call.data.get("chatWithMeToken", id);
    return own ? { "extension-data.chat-with-me_token": [own] } : {};
  },

  "PATCH extension/chat-with-me/token": (call) => {
    const { token, userInOrganizationId } = parseFields(call.body, {
      token: nonEmptyText,
      userInOrganizationId: text,
    });
    const { id, userId } = getVisible(call, "userInOrganization", userInOrganizationId);
    if (userId !== call.person.id) throw forbidden();
    call.data.put("chatWithMeToken", { id, token });
  },

  /** Needs no session: a user who opens the link may not be signed in yet. */
  "GET chatWithMe/data/{token}": ({ data, params }) => {
    const userInOrganization = findInvitingMembership(data, params.token);
    return {
      user: data.get("user", userInOrganization.userId),
      userInOrganization,
      organization: data.get("organization", userInOrganization.organizationId),
    };
  },

  /** Adds the user as a guest, with one conversation: the one with the owner of the link. */
  "POST chatWithMe/join/{token}": ({ data, person, params }) => {
    const { organizationId, userId: inviterId } = findInvitingMembership(data, params.token);
    if (!getWorkspaceRole(data, person.id, organizationId)) {
      setCustomField(data, "chat-with-me", {
        targetType: "user-in-organization",
        targetId: addWorkspaceMember(data, organizationId, person.id, "guest").id,
        name: "inviterId",
        value: inviterId,
      });
      addConversation(data, organizationId, [inviterId, person.id]);
    }
    return { invitedUser: person, userOrganizations: getUserOrganizations(data, person.id) };
  },
});

/** Returns the membership of the user whose link contains this token. */
function findInvitingMembership(data: Data, token: string) {
  const id = data.find("chatWithMeToken", { token })?.id ?? "";
  const membership = data.get("userInOrganization", id);
  if (membership?.entityStatus !== "exists") throw forbidden();
  return membership;
}

const getUserOrganizations = (data: Call["data"], userId: string) =>
  data
    .filter("userInOrganization", { userId, entityStatus: "exists" })
    .flatMap(({ organizationId }) => data.get("organization", organizationId) ?? []);
