/*
 * Lists the statuses in a workspace and lets the signed-in person set or clear their own. PATCH
 * and DELETE reach the person's row by an id that they build from the workspace and the person, so
 * neither has to search for it.
 */
import { getVisible } from "../access";
import { createLinkId } from "../entities";
import { number, nullable, parsePartialFields, text } from "../fields";
import { routes } from "../routing";

export const userStatusRoutes = routes({
  "GET users/self/{organizationId}/userStatuses": (call) => {
    const { id: organizationId } = getVisible(call, "organization", call.params.organizationId);
    return call.data.filter("userStatus", { organizationId });
  },

  "PATCH users/self/{organizationId}/userStatus": (call) => {
    const { data, person, body } = call;
    const { id: organizationId } = getVisible(call, "organization", call.params.organizationId);
    const fields = parsePartialFields(body, {
      title: text,
      emojiCode: text,
      resetAt: nullable(number),
    });
    // DELETE builds the id from the same two values in the same order.
    const id = createLinkId(organizationId, person.id);
    return data.put("userStatus", { id, organizationId, userId: person.id, ...fields });
  },

  "DELETE users/self/{organizationId}/userStatus": ({ data, person, params }) =>
    data.remove("userStatus", createLinkId(params.organizationId, person.id)),
});
