import { usersSelectors } from "@/models/accounts/users/selectors";
import type { RequestStatus } from "@/store/requests/requestEnums";
import { generateCreateProjectRequestId } from "@/store/requests/requestId";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { projectsDomainSelectors, type ProjectProps } from "./domainSelectors";
import { projectFieldSelectors } from "./projectFieldSelectors";

/** Returns the status of the request that created the project, if this device sent the request. */
export function selectCreationStatus(
  state: RootState,
  props: ProjectProps,
): RequestStatus | undefined {
  const project = projectFieldSelectors.selectProject(state, props);
  if (!project) return undefined;
  const objectId = generateCreateProjectRequestId(
    usersSelectors.selectCurrentUserId(state) ?? "",
    project.id,
    project.projectType,
    projectsDomainSelectors.selectProjectPeople(state, props),
    project.organizationId ?? "",
  );
  return requestSelectors.selectRequestStatus(state, { requestType: "createProject", objectId });
}
