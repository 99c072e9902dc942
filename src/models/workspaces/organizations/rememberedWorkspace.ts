import { promiseOf } from "@/client/Callback";
import { CURRENT_ORGANIZATION_KEY } from "@/client/localStorage";
import { reportError } from "@/client/reportError";
import { localStorage, VendaroClient } from "@/client/serviceContainer";

// The workspace that the next start opens. A phone whose storage is full still opens one.

export const readRememberedWorkspace = async (): Promise<string | null> =>
  (await promiseOf(localStorage.getItem, CURRENT_ORGANIZATION_KEY).catch(reportError)) ?? null;

/** The usage events name it from now on. */
export async function rememberWorkspace(organizationId: string) {
  VendaroClient.userContext.setOrganizationId(organizationId);
  await promiseOf(localStorage.setItem, CURRENT_ORGANIZATION_KEY, organizationId).catch(
    reportError,
  );
}
