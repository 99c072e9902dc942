/*
 * Lets people list, add, change and delete the tags of a workspace. Each write first learns which
 * workspace the tag belongs to, from the body for a new tag and from the stored tag otherwise, and
 * hands it to refuseGuest before the data changes.
 */
import { refuseGuest, getVisible } from "../access";
import { checkNewId, parseFields, parsePartialFields, text } from "../fields";
import { routes } from "../routing";

export const tagRoutes = routes({
  "GET organizations/{organizationId}/tags": (call) => {
    const { id: organizationId } = getVisible(call, "organization", call.params.organizationId);
    return call.data.filter("tag", { organizationId });
  },

  "PUT tags/{tagId}": (call) => {
    const { data, params, body } = call;
    const tag = parseFields(body, { organizationId: text, name: text, color: text });
    refuseGuest(call, tag.organizationId);
    return data.insert("tag", { ...tag, id: checkNewId(data, "tag", params.tagId) });
  },

  "PATCH tags/{tagId}": (call) => {
    const { id, organizationId } = getVisible(call, "tag", call.params.tagId);
    refuseGuest(call, organizationId);
    return call.data.update("tag", id, parsePartialFields(call.body, { name: text, color: text }));
  },

  "DELETE tags/{tagId}": (call) => {
    const { data, params } = call;
    const { id: tagId, organizationId } = getVisible(call, "tag", params.tagId);
    refuseGuest(call, organizationId);
    // The links go before the tag, so that no taskTags row is left with the id of a removed tag.
    for (const { id } of data.filter("taskTags", { tagId })) data.remove("taskTags", id);
    data.remove("tag", tagId);
  },
});
