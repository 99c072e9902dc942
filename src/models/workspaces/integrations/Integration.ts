import { generateIntegrationId } from "@/store/ids";
import { isObject, text } from "@/store/records";

export const IntegrationStatus = {
  IN_PROGRESS: "inProgress",
  SUCCESS: "success",
  FAILURE: "failure",
} as const;
export type IntegrationStatus = (typeof IntegrationStatus)[keyof typeof IntegrationStatus];

/**
 * What the service does for a person in a workspace through an extension, with all that it says of it:
 * whoever reads a field checks of what kind it is. The client itself writes only these two.
 */
export interface Integration {
  readonly status?: unknown;
  /** The person has seen how it ended. */
  readonly userConfirmedStatus?: unknown;
  readonly [field: string]: unknown;
}

export const readIntegration = (body: unknown): Integration | undefined =>
  isObject(body) ? body : undefined;

/** There is one for each person, workspace and extension. */
export const idOfIntegration = ({ userId, organizationId, extensionId }: Integration) =>
  generateIntegrationId(text(userId) ?? "", text(organizationId) ?? "", text(extensionId) ?? "");
