import { roleIn, see } from "../access";
import type { Data } from "../Data";
import { setCustomField } from "../extensions";
import { filledText, readAll, text } from "../fields";
import { forbidden } from "../Refusal";
import { routes, type Call } from "../routing";
import { addConversation, addMember } from "../spaces";

export const chatWithMeRoutes = routes({
  "GET extension/chat-with-me/user-in-organization/{targetId}/relationData": (call) => {
    const { id, userId } = see(call, "userInOrganization", call.params.targetId);
    const own = userId === call.person.id && call.data.get("chatWithMeToken", id);
    return own ? { "extension-data.chat-with-me_token": [own] } : {};
  },

  "PATCH extension/chat-with-me/token": (call) => {
    const { token, userInOrganizationId } = readAll(call.body, {
      token: filledText,
      userInOrganizationId: text,
    });
    const { id, userId } = see(call, "userInOrganization", userInOrganizationId);
    if (userId !== call.person.id) throw forbidden();
    call.data.put("chatWithMeToken", { id, token });
  },

  /** Needs no session: a user who opens the link may not be signed in yet. */
  "GET chatWithMe/data/{token}": ({ data, params }) => {
    const userInOrganization = findInviter(data, params.token);
    return {
      user: data.get("user", userInOrganization.userId),
      userInOrganization,
      organization: data.get("organization", userInOrganization.organizationId),
    };
  },

  /** A new member joins as a guest, with only one conversation: the one with the inviting user. */
  "POST chatWithMe/join/{token}": ({ data, person, params }) => {
    const { organizationId, userId: inviterId } = findInviter(data, params.token);
    if (!roleIn(data, person.id, organizationId)) {
      setCustomField(data, "chat-with-me", {
        targetType: "user-in-organization",
        targetId: addMember(data, organizationId, person.id, "guest").id,
        name: "inviterId",
        value: inviterId,
      });
      addConversation(data, organizationId, [inviterId, person.id]);
    }
    return { invitedUser: person, userOrganizations: organizationsOf(data, person.id) };
  },
});

/** Returns the membership of the user whose link contains this token. */
function findInviter(data: Data, token: string) {
  const id = data.find("chatWithMeToken", { token })?.id ?? "";
  const membership = data.get("userInOrganization", id);
  if (membership?.entityStatus !== "exists") throw forbidden();
  return membership;
}

const organizationsOf = (data: Call["data"], userId: string) =>
  data
    .filter("userInOrganization", { userId, entityStatus: "exists" })
    .flatMap(({ organizationId }) => data.get("organization", organizationId) ?? []);
