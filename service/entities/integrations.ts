import type { IntegrationStatus } from "@/models/workspaces/integrations/Integration";

/** State of an extension's integration for one user in a workspace. */
export interface Integration {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly extensionId: string;
  readonly status: IntegrationStatus;
  readonly userConfirmedStatus: boolean;
}
