import { defineFlatActions } from "@/store/actions";
import type { Ids } from "@/store/lists";
import { listOf } from "@/store/records";
import { parseIntegration, type IntegrationStatus } from "./Integration";

const parseFeedIntegration = (body: unknown) => ({ integration: parseIntegration(body) ?? {} });

export const integrationsActions = defineFlatActions("IntegrationsModel", {
  onInit: () => undefined,
  onStartIntegration: (extensionId: string) => ({ extensionId }),
  onSetIntegrationStatus: (
    organizationId: string,
    userId: string,
    extensionId: string,
    status: IntegrationStatus,
  ) => ({ organizationId, userId, extensionId, status }),
  /** Reports to the service that the user has seen how these integrations ended. */
  onConfirmIntegrationsStatus: (extensionIds: Ids) => ({ extensionIds }),
  onConfirmIntegrationsStatusSuccess: (
    organizationId: string,
    userId: string,
    extensionIds: Ids,
  ) => ({ organizationId, userId, extensionIds }),

  // Data from the service

  onFetchIntegrations: () => undefined,
  onBatchIntegrations: (integrations: unknown) => ({
    integrations: listOf(parseIntegration)(integrations) ?? [],
  }),
  onCreateIntegration: parseFeedIntegration,
  onUpdateIntegration: parseFeedIntegration,
});

export type IntegrationsAction<Name extends keyof typeof integrationsActions> = ReturnType<
  (typeof integrationsActions)[Name]
>;
