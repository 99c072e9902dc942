import type { Data } from "./Data";
import type { ProjectPerson } from "./entities";

/** Returns a guest's membership in a space, for responses. Undefined if the user is no guest. */
export function guestInProject(data: Data, { id, projectId, userId }: ProjectPerson) {
  const project = data.get("project", projectId);
  if (project?.projectType !== "project") return undefined;
  const { organizationId } = project;
  const guest = data.find("userInOrganization", { userId, organizationId, role: "guest" });
  return (
    guest && {
      id,
      userInProjectId: id,
      userInOrganizationId: guest.id,
      organizationId,
      userId,
      projectId,
    }
  );
}
