import { getVisible } from "../access";
import { createLinkId } from "../entities";
import { listOf, parseFields, text } from "../fields";
import { forbidden } from "../Refusal";
import { routes, type Call } from "../routing";

export const integrationRoutes = routes({
  "GET organizations/{organizationId}/integrations": getOwnIntegrations,

  /** In this local service, each integration succeeds immediately. */
  "POST organizations/{organizationId}/integrations/{extensionId}": (call) => {
    const { data, person, params } = call;
    const { id: organizationId } = getVisible(call, "organization", params.organizationId);
    const { extensionId } = params;
    const use = data.get("extensionInOrganization", createLinkId(organizationId, extensionId));
    if (use?.status !== "exists") throw forbidden();
    data.put("integration", {
      id: [organizationId, person.id, extensionId].join(":"),
      userId: person.id,
      organizationId,
      extensionId,
      status: "success",
      userConfirmedStatus: false,
    });
  },

  "PATCH organizations/{organizationId}/integrations/confirm": (call) => {
    const { extensionIds } = parseFields(call.body, { extensionIds: listOf(text) });
    for (const { id, extensionId } of getOwnIntegrations(call)) {
      if (!extensionIds.includes(extensionId)) continue;
      call.data.update("integration", id, { userConfirmedStatus: true });
    }
  },
});

function getOwnIntegrations({ data, person, params }: Call<"organizationId">) {
  return data.filter("integration", {
    userId: person.id,
    organizationId: params.organizationId,
  });
}
