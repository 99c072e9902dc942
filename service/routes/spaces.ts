import { mayEdit, mayInvite, maySee, placeIn, roleIn, see } from "../access";
import type { Data } from "../Data";
import { linkId, type Project, type ProjectRole } from "../entities";
import { customFieldsOf } from "../extensions";
import { flag, listOf, newId, oneOf, orNull, readAll, readFields, text, time } from "../fields";
import { guestInProject } from "../guests";
import { hasUnreadMessages } from "../notifications";
import { forbidden } from "../Refusal";
import { routes } from "../routing";
import { isVisible, join, peopleOf } from "../spaces";

const projectRole = oneOf<ProjectRole>("owner", "manager", "member");

const spaceFields = {
  name: text,
  description: text,
  color: text,
  isPrivate: flag,
  status: oneOf("exists", "archived"),
  startDate: orNull(time),
  dueDate: orNull(time),
};

export const spaceRoutes = routes({
  "GET organizations/{organizationId}/projects": (call) => {
    const { data, person, query, params } = call;
    const { id: organizationId } = see(call, "organization", params.organizationId);
    const projects = data
      .filter("project", { organizationId })
      .filter((project) => maySee(data, person.id, "project", project))
      .filter((project) => isWanted(data, person.id, project, query));
    const ids = projects.map(({ id }) => id);
    const metadata = query.get("metadata")?.split(",") ?? [];
    return {
      projects,
      ...(metadata.includes("projectPeople") && {
        projectPeople: ids.flatMap((projectId) => data.filter("projectPerson", { projectId })),
      }),
      ...(metadata.includes("projectsHaveUnreadMessages") && {
        projectsHaveUnreadMessages: Object.fromEntries(
          ids.map((id) => [id, hasUnreadMessages(data, person.id, id)]),
        ),
      }),
      ...(metadata.includes("customFields") && { customFields: customFieldsOf(data, ids) }),
    };
  },

  "GET organizations/{organizationId}/projects/guests": (call) => {
    const { data, person, params } = call;
    const { id: organizationId } = see(call, "organization", params.organizationId);
    return data
      .filter("project", { organizationId })
      .filter((project) => maySee(data, person.id, "project", project))
      .flatMap(({ id: projectId }) => data.filter("projectPerson", { projectId }))
      .flatMap((place) => guestInProject(data, place) ?? []);
  },

  "GET projects/{projectId}": (call) => {
    const project = see(call, "project", call.params.projectId);
    const withPeople = call.query.get("metadata")?.split(",").includes("projectPeople");
    return { project, ...(withPeople && { projectPeople: peopleOf(call.data, project.id) }) };
  },

  "PUT projects/{projectId}": (call) => {
    const { data, person, params, body } = call;
    const { organizationId, projectType, projectPeople } = readAll(body, {
      organizationId: text,
      projectType: oneOf("project", "direct-chat", "group-chat"),
      projectPeople: listOf((place) => readAll(place, { userId: text, role: projectRole })),
    });
    see(call, "organization", organizationId);
    if (projectType === "project" && roleIn(data, person.id, organizationId) === "guest") {
      throw forbidden();
    }
    const project = data.insert("project", {
      name: "",
      description: "",
      color: "",
      isPrivate: false,
      status: "exists",
      ...readFields(body, spaceFields),
      id: newId(data, "project", params.projectId),
      organizationId,
      projectType,
    });
    for (const { userId, role } of projectPeople) join(data, project, userId, role);
    if (!placeIn(data, person.id, project.id)) join(data, project, person.id, "manager");
    return project;
  },

  "PATCH projects/{projectId}": (call) => {
    const { data, person, params, body } = call;
    const project = see(call, "project", params.projectId);
    if (!mayEdit(data, person.id, project)) throw forbidden();
    return data.update("project", project.id, readFields(body, spaceFields));
  },

  // Nothing that this service answers depends on the visits.
  "PUT projects/{projectId}/latestVisit": (call) => {
    see(call, "project", call.params.projectId);
  },

  "PUT projects/{projectId}/people/{userId}": (call) => {
    const { data, person, params, body } = call;
    const project = see(call, "project", params.projectId);
    const { role = "member" } = readFields(body, { role: projectRole });
    const isNewMember = role === "member" && !placeIn(data, params.userId, project.id);
    // Whoever sees a space can join it.
    const isAllowed = isNewMember
      ? params.userId === person.id || mayInvite(data, person.id, project)
      : mayEdit(data, person.id, project);
    if (!isAllowed) throw forbidden();
    return join(data, project, params.userId, role);
  },

  "DELETE projects/{projectId}/people/{userId}": (call) => {
    const { data, person, params } = call;
    const project = see(call, "project", params.projectId);
    if (params.userId !== person.id && !mayEdit(data, person.id, project)) throw forbidden();
    data.remove("projectPerson", linkId(project.id, params.userId));
  },

  "PUT projects/{projectId}/followers/{userId}": (call) => {
    const { id: projectId } = see(call, "project", call.params.projectId);
    const { id: userId } = see(call, "user", call.params.userId);
    return call.data.put("projectFollower", { id: linkId(projectId, userId), projectId, userId });
  },

  "DELETE projects/{projectId}/followers/{userId}": (call) => {
    const { id } = see(call, "project", call.params.projectId);
    call.data.remove("projectFollower", linkId(id, call.params.userId));
  },
});

/** Whether a space or conversation is among those that a query asks for. */
function isWanted(data: Data, userId: string, project: Project, query: URLSearchParams): boolean {
  const types = query.get("projectType")?.split(",");
  const fits = (name: string, value: () => string | boolean) =>
    !query.has(name) || query.get(name) === String(value());
  return (
    (!types || types.includes(project.projectType)) &&
    fits("status", () => project.status) &&
    fits("isMember", () => placeIn(data, userId, project.id) !== undefined) &&
    fits("isVisible", () => isVisible(data, userId, project))
  );
}
