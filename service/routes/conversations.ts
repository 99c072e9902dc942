import { see } from "../access";
import { linkId } from "../entities";
import { flag, readAll } from "../fields";
import { routes } from "../routing";
import { conversationOf, peopleOf } from "../spaces";

export const conversationRoutes = routes({
  "GET projects/{organizationId}/conversation": (call) => {
    const { data, query, params } = call;
    const people = query.get("people")?.split(",") ?? [];
    const conversation = conversationOf(data, params.organizationId, people);
    const { id } = see(call, "project", conversation?.id);
    return { conversation, peopleRole: peopleOf(data, id) };
  },

  "GET organizations/{organizationId}/conversations/settings": (call) => {
    const { data, person, params } = call;
    const { id: organizationId } = see(call, "organization", params.organizationId);
    return data.filter("conversationSettings", { userId: person.id, organizationId });
  },

  "PUT organizations/{organizationId}/conversationByHash/{conversationHash}/settings": (call) => {
    const { data, person, params, body } = call;
    const { id: organizationId } = see(call, "organization", params.organizationId);
    const { conversationHash } = params;
    return data.put("conversationSettings", {
      id: linkId(person.id, conversationHash),
      organizationId,
      userId: person.id,
      conversationHash,
      ...readAll(body, { isVisible: flag }),
    });
  },
});
