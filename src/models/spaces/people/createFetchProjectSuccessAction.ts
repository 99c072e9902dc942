import { parsePeopleRoles } from "@/models/loading/people";
import { projectsActions } from "@/models/spaces/projects/actions";
import { Project } from "@/models/spaces/projects/Project";
import { entity, asObject } from "@/store/records";

/** Creates the action that stores a fetched space or conversation, and its members if included. */
export function createFetchProjectSuccessAction(response: unknown) {
  const fields = asObject(response);
  const project = entity(fields.project);
  if (!project) throw new Error("The response does not contain the space");
  const { peopleIds, peopleRole } = parsePeopleRoles(fields.projectPeople);
  const hasPeople = peopleIds.length > 0;
  return projectsActions.onFetchProjectSuccess(
    Project.from(project),
    hasPeople ? peopleIds : null,
    hasPeople ? peopleRole : null,
  );
}
