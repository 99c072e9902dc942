import { promiseOf } from "@/client/Callback";
import { CURRENT_ORGANIZATION_KEY } from "@/client/localStorage";
import { reportError } from "@/client/reportError";
import { localStorage, VendaroClient } from "@/client/serviceContainer";

// These functions read and store the workspace that the app opens at its next start. They never
// throw errors, because the app can open a workspace without this information.

export const readStoredWorkspaceId = async (): Promise<string | null> =>
  (await promiseOf(localStorage.getItem, CURRENT_ORGANIZATION_KEY).catch(reportError)) ?? null;

/** Stores the workspace for the next start, and adds its id to all later usage events. */
export async function storeWorkspaceId(organizationId: string) {
  VendaroClient.userContext.setOrganizationId(organizationId);
  await promiseOf(localStorage.setItem, CURRENT_ORGANIZATION_KEY, organizationId).catch(
    reportError,
  );
}
