import { ProjectDroppableType } from "@/models/spaces/structure/ProjectGroup";
import { getVisible } from "../access";
import { createLinkId } from "../entities";
import {
  nonEmptyText,
  flag,
  checkNewId,
  number,
  oneOf,
  parseFields,
  parsePartialFields,
  text,
} from "../fields";
import { notFound } from "../Refusal";
import { routes, type Call } from "../routing";

const { GROUP, LOOSE } = ProjectDroppableType;

/** Routes for the order and groups in which a user arranges spaces. */
export const projectStructureRoutes = routes({
  "GET personalProjectStructure/{organizationId}": (call) => {
    const of = { userInOrganizationId: getOwnMembership(call).id };
    const { data } = call;
    return {
      projectGroups: Object.fromEntries(
        data.filter("personalProjectGroup", of).map((group) => [group.id, group]),
      ),
      projectOrder: Object.fromEntries([
        ...data
          .filter("personalProjectOrder", of)
          .map(({ projectId, order }) => [
            projectId,
            { containerType: LOOSE, containerId: null, order },
          ]),
        ...data
          .filter("projectInGroup", of)
          .map(({ projectId, groupId, order }) => [
            projectId,
            { containerType: GROUP, containerId: groupId, order },
          ]),
      ]),
    };
  },

  "PUT personalProjectStructure/{organizationId}/{projectId}": (call) => {
    const { data, params, body } = call;
    const { id: userInOrganizationId } = getOwnMembership(call);
    const { id: projectId, organizationId } = getVisible(call, "project", params.projectId);
    if (organizationId !== params.organizationId) throw notFound();
    const { containerType, order } = parseFields(body, {
      containerType: oneOf(GROUP, LOOSE),
      order: number,
    });
    const place = {
      id: createLinkId(userInOrganizationId, projectId),
      userInOrganizationId,
      projectId,
      order,
    };
    if (containerType === LOOSE) {
      data.remove("projectInGroup", place.id);
      return data.put("personalProjectOrder", place);
    }
    const { containerId } = parseFields(body, { containerId: text });
    const group = getVisible(call, "personalProjectGroup", containerId);
    if (group.userInOrganizationId !== userInOrganizationId) throw notFound();
    data.remove("personalProjectOrder", place.id);
    return data.put("projectInGroup", { ...place, groupId: group.id });
  },

  "POST projectGroups": (call) => {
    const { id, userInOrganizationId, ...fields } = parseFields(call.body, {
      id: text,
      userInOrganizationId: text,
      name: nonEmptyText,
      isExpanded: flag,
      order: number,
    });
    const membership = getVisible(call, "userInOrganization", userInOrganizationId);
    if (membership.userId !== call.person.id) throw notFound();
    return call.data.insert("personalProjectGroup", {
      ...fields,
      id: checkNewId(call.data, "personalProjectGroup", id),
      userInOrganizationId,
    });
  },
  "PATCH projectGroups/{groupId}": (call) => {
    const { id } = getVisible(call, "personalProjectGroup", call.params.groupId);
    const fields = parsePartialFields(call.body, {
      name: nonEmptyText,
      isExpanded: flag,
      order: number,
    });
    return call.data.update("personalProjectGroup", id, fields);
  },
  "DELETE projectGroups/{groupId}": (call) => {
    const { id: groupId } = getVisible(call, "personalProjectGroup", call.params.groupId);
    for (const { id } of call.data.filter("projectInGroup", { groupId })) {
      call.data.remove("projectInGroup", id);
    }
    call.data.remove("personalProjectGroup", groupId);
  },
});

function getOwnMembership(call: Call<"organizationId">) {
  const { id: organizationId } = getVisible(call, "organization", call.params.organizationId);
  const membership = call.data.find("userInOrganization", {
    userId: call.person.id,
    organizationId,
  });
  if (!membership) throw notFound();
  return membership;
}
