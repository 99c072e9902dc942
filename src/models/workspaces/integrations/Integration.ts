import { generateIntegrationId } from "@/store/ids";
import { isObject, text } from "@/store/records";

export const IntegrationStatus = {
  IN_PROGRESS: "inProgress",
  SUCCESS: "success",
  FAILURE: "failure",
} as const;
export type IntegrationStatus = (typeof IntegrationStatus)[keyof typeof IntegrationStatus];

/**
 * An operation that the service runs for a user through an extension. The fields are not validated,
 * so check their type before using them. The app itself changes only the first two fields.
 */
export interface Integration {
  readonly status?: unknown;
  /** Whether the user has seen how the operation ended. */
  readonly userConfirmedStatus?: unknown;
  readonly [field: string]: unknown;
}

export const parseIntegration = (body: unknown): Integration | undefined =>
  isObject(body) ? body : undefined;

/**
 * Returns the id of an integration. Each user has one integration for each workspace and extension.
 */
export const getIntegrationId = ({ userId, organizationId, extensionId }: Integration) =>
  generateIntegrationId(text(userId) ?? "", text(organizationId) ?? "", text(extensionId) ?? "");
