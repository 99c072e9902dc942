import { promiseOf } from "@/client/Callback";
import { CURRENT_ORGANIZATION_KEY } from "@/client/localStorage";
import { reportError } from "@/client/reportError";
import { localStorage, VendaroClient } from "@/client/serviceContainer";

// These functions read and store the workspace that the next start opens. Storage errors are only
// reported, because the app can open a workspace without this information.

export const readStoredWorkspaceId = async (): Promise<string | null> =>
  (await promiseOf(localStorage.getItem, CURRENT_ORGANIZATION_KEY).catch(reportError)) ?? null;

/**
 * Stores the workspace for the next start. From now on, usage events contain the id of this
 * workspace.
 */
export async function storeWorkspaceId(organizationId: string) {
  VendaroClient.userContext.setOrganizationId(organizationId);
  await promiseOf(localStorage.setItem, CURRENT_ORGANIZATION_KEY, organizationId).catch(
    reportError,
  );
}
