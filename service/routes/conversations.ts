import { getVisible } from "../access";
import { createLinkId } from "../entities";
import { flag, parseFields } from "../fields";
import { routes } from "../routing";
import { findConversation, getProjectPeople } from "../spaces";

export const conversationRoutes = routes({
  "GET projects/{organizationId}/conversation": (call) => {
    const { data, query, params } = call;
    const people = query.get("people")?.split(",") ?? [];
    const conversation = findConversation(data, params.organizationId, people);
    const { id } = getVisible(call, "project", conversation?.id);
    return { conversation, peopleRole: getProjectPeople(data, id) };
  },

  "GET organizations/{organizationId}/conversations/settings": (call) => {
    const { data, person, params } = call;
    const { id: organizationId } = getVisible(call, "organization", params.organizationId);
    return data.filter("conversationSettings", { userId: person.id, organizationId });
  },

  "PUT organizations/{organizationId}/conversationByHash/{conversationHash}/settings": (call) => {
    const { data, person, params, body } = call;
    const { id: organizationId } = getVisible(call, "organization", params.organizationId);
    const { conversationHash } = params;
    return data.put("conversationSettings", {
      id: createLinkId(person.id, conversationHash),
      organizationId,
      userId: person.id,
      conversationHash,
      ...parseFields(body, { isVisible: flag }),
    });
  },
});
