import type { IntegrationStatus } from "@/models/workspaces/integrations/Integration";

/** Status of an operation that the service runs for a user through an extension. */
export interface Integration {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly extensionId: string;
  readonly status: IntegrationStatus;
  readonly userConfirmedStatus: boolean;
}
