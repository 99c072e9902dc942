import {
  isAdmin,
  canUserEdit,
  getWorkspaceRole,
  getVisible,
  entityKindByTargetType,
} from "../access";
import type { Data } from "../Data";
import { createLinkId, type FieldName, type FieldValue, type TargetType } from "../entities";
import { getCustomFields, extensions, setCustomField } from "../extensions";
import { oneOf, parseFields } from "../fields";
import { forbidden, invalid, notFound } from "../Refusal";
import { routes } from "../routing";

const targetType = oneOf<TargetType>("organization", "user-in-organization", "project", "task");

const fieldName = oneOf<FieldName>(
  "enabledStatus",
  "estimatesEnabled",
  "votingEnabled",
  "recurringTasksEnabled",
  "estimatedEffort",
  "inviterId",
);

const parseFieldValue = (value: unknown): FieldValue => {
  if (value === null || typeof value === "string") return value;
  if (typeof value === "number" || typeof value === "boolean") return value;
  throw invalid();
};

export const extensionRoutes = routes({
  "GET organizations/{organizationId}/extensions": (call) => {
    const { id: organizationId } = getVisible(call, "organization", call.params.organizationId);
    const wanted = call.query.get("namespaces");
    return extensions
      .filter(({ namespace }) => !wanted || wanted.split(",").includes(namespace))
      .map((extension) => {
        const link = createLinkId(organizationId, extension.id);
        const status = call.data.get("extensionInOrganization", link)?.status ?? "deleted";
        return { ...extension, status };
      });
  },

  "GET customFields/{targetType}/{targetId}": (call) => {
    const kind = entityKindByTargetType[targetType(call.params.targetType)];
    return getCustomFields(call.data, [getVisible(call, kind, call.params.targetId).id]);
  },

  // Keys in the body consist of the extension and the field, such as "agile.estimatedEffort".
  "PATCH customFields/{targetType}/{targetId}": (call) => {
    const { data, person, params, body } = call;
    const type = targetType(params.targetType);
    const { id: targetId } = getVisible(call, entityKindByTargetType[type], params.targetId);
    if (!canUserEditFields(data, person.id, type, targetId)) throw forbidden();
    for (const [key, value] of Object.entries(body)) {
      const [namespace, name] = key.split(".");
      const extension = extensions.find((known) => known.namespace === namespace);
      if (!extension) throw notFound();
      setCustomField(data, extension.namespace, {
        targetType: type,
        targetId,
        name: fieldName(name),
        value: parseFieldValue(value),
      });
    }
    return getCustomFields(data, [targetId]);
  },

  "PATCH organizations/{organizationId}/extensions/{extensionId}": (call) => {
    const { data, person, params, body } = call;
    const { id: organizationId } = getVisible(call, "organization", params.organizationId);
    if (!isAdmin(getWorkspaceRole(data, person.id, organizationId))) throw forbidden();
    const extension = extensions.find(({ id }) => id === params.extensionId);
    if (!extension) throw notFound();
    const { status } = parseFields(body, { status: oneOf("exists", "deleted") });
    const extensionId = extension.id;
    const id = createLinkId(organizationId, extensionId);
    return data.put("extensionInOrganization", { id, organizationId, extensionId, status });
  },
});

/** Whether a user who can see an entity may also change its custom fields. */
function canUserEditFields(
  data: Data,
  userId: string,
  type: TargetType,
  targetId: string,
): boolean {
  if (type === "organization") return isAdmin(getWorkspaceRole(data, userId, targetId));
  if (type === "user-in-organization") {
    return data.get("userInOrganization", targetId)?.userId === userId;
  }
  const space = type === "project" ? data.get("project", targetId) : undefined;
  return !space || canUserEdit(data, userId, space);
}
