import type { Data } from "./Data";
import type { ProjectPerson } from "./entities";

/** A guest's place in a space, as the client lists these; nothing for other people's places. */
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
