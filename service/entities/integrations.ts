import type { IntegrationStatus } from "@/models/workspaces/integrations/Integration";

/** What an extension does for a person in a workspace. */
export interface Integration {
  readonly id: string;
  readonly userId: string;
  readonly organizationId: string;
  readonly extensionId: string;
  readonly status: IntegrationStatus;
  readonly userConfirmedStatus: boolean;
}
