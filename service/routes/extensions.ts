import { see, targetKinds } from "../access";
import { linkId, type TargetType } from "../entities";
import { customFieldsOf, estimate, extensions } from "../extensions";
import { number, oneOf, readFields } from "../fields";
import { routes } from "../routing";

const targetType = oneOf<TargetType>("organization", "user-in-organization", "project", "task");

export const extensionRoutes = routes({
  "GET organizations/{organizationId}/extensions": (call) => {
    const { id: organizationId } = see(call, "organization", call.params.organizationId);
    const wanted = call.query.get("namespaces");
    return extensions
      .filter(({ namespace }) => !wanted || wanted.split(",").includes(namespace))
      .map((extension) => {
        const link = linkId(organizationId, extension.id);
        const status = call.data.get("extensionInOrganization", link)?.status ?? "deleted";
        return { ...extension, status };
      });
  },

  "GET customFields/{targetType}/{targetId}": (call) => {
    const kind = targetKinds[targetType(call.params.targetType)];
    return customFieldsOf(call.data, [see(call, kind, call.params.targetId).id]);
  },

  "PATCH customFields/task/{taskId}": (call) => {
    const { id: taskId } = see(call, "task", call.params.taskId);
    const { "agile.estimatedEffort": effort } = readFields(call.body, {
      "agile.estimatedEffort": number,
    });
    if (effort !== undefined) estimate(call.data, taskId, effort);
    return customFieldsOf(call.data, [taskId]);
  },
});
