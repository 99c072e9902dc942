import { randomUUID } from "node:crypto";
import {
  canUserEdit,
  canUserInvite,
  canUserSee,
  getProjectPerson,
  refuseGuest,
  getVisible,
  getActiveMember,
} from "../access";
import { hasUnreadMessages } from "../chat";
import type { Data } from "../Data";
import { createLinkId, type Project, type ProjectRole } from "../entities";
import { getCustomFields } from "../extensions";
import {
  flag,
  listOf,
  checkNewId,
  oneOf,
  nullable,
  parseFields,
  parsePartialFields,
  text,
  time,
} from "../fields";
import { guestInProject } from "../guests";
import { forbidden, invalid } from "../Refusal";
import { routes, type Call } from "../routing";
import { addProject, isVisible, join, getProjectPeople } from "../spaces";

const parseProjectRole = oneOf<ProjectRole>("owner", "manager", "member");

const spaceFieldParsers = {
  name: text,
  description: text,
  color: text,
  isPrivate: flag,
  status: oneOf("exists", "archived"),
  startDate: nullable(time),
  dueDate: nullable(time),
} satisfies Record<Exclude<keyof Project, "id" | "organizationId" | "projectType">, unknown>;

export const spaceRoutes = routes({
  "GET organizations/{organizationId}/projects": (call) => {
    const { data, person, query } = call;
    const projects = getVisibleProjects(call).filter((project) =>
      matchesQuery(data, person.id, project, query),
    );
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
      ...(metadata.includes("customFields") && { customFields: getCustomFields(data, ids) }),
    };
  },

  "GET organizations/{organizationId}/projects/guests": (call) =>
    getVisibleProjects(call)
      .flatMap(({ id: projectId }) => call.data.filter("projectPerson", { projectId }))
      .flatMap((place) => guestInProject(call.data, place) ?? []),

  "GET organizations/{organizationId}/projects/people": (call) =>
    Object.fromEntries(
      getVisibleProjects(call).map(({ id }) => [id, getProjectPeople(call.data, id)]),
    ),

  "GET organizations/{organizationId}/projects/unreadMessages": (call) =>
    getVisibleProjects(call)
      .map(({ id }) => id)
      .filter((id) => hasUnreadMessages(call.data, call.person.id, id)),

  "GET projects/{projectId}": (call) => {
    const project = getVisible(call, "project", call.params.projectId);
    const withPeople = call.query.get("metadata")?.split(",").includes("projectPeople");
    return {
      project,
      ...(withPeople && { projectPeople: getProjectPeople(call.data, project.id) }),
    };
  },

  "PUT projects/{projectId}": (call) => {
    const { data, person, params, body } = call;
    const { organizationId, projectType, projectPeople } = parseFields(body, {
      organizationId: text,
      projectType: oneOf("project", "direct-chat", "group-chat"),
      projectPeople: listOf((place) =>
        parseFields(place, { userId: text, role: parseProjectRole }),
      ),
    });
    getVisible(call, "organization", organizationId);
    if (projectType === "project") refuseGuest(call, organizationId);
    // The members of a conversation never change, so the user who creates it must be included.
    else if (!projectPeople.some(({ userId }) => userId === person.id)) throw invalid();
    const project = addProject(data, {
      ...parsePartialFields(body, spaceFieldParsers),
      id: checkNewId(data, "project", params.projectId),
      organizationId,
      projectType,
    });
    for (const { userId, role } of projectPeople) join(data, project, userId, role);
    if (!getProjectPerson(data, person.id, project.id)) join(data, project, person.id, "manager");
    return project;
  },

  // Copies a space with its lists, but without cards.
  "POST projects/{projectId}/copy": (call) => {
    const { data, person, body } = call;
    const original = getVisibleSpace(call);
    if (!canUserEdit(data, person.id, original)) throw forbidden();
    const copy = data.insert("project", {
      ...original,
      ...parseFields(body, { name: text }),
      id: randomUUID(),
      status: "exists",
    });
    join(data, copy, person.id, "manager");
    for (const list of data.filter("taskList", { projectId: original.id })) {
      data.insert("taskList", { ...list, id: randomUUID(), projectId: copy.id });
    }
    return copy;
  },

  "PATCH projects/{projectId}": (call) => {
    const { data, person, params, body } = call;
    const project = getVisible(call, "project", params.projectId);
    if (!canUserEdit(data, person.id, project)) throw forbidden();
    return data.update("project", project.id, parsePartialFields(body, spaceFieldParsers));
  },

  // Visits are not stored, because no response depends on them.
  "PUT projects/{projectId}/latestVisit": (call) => {
    getVisible(call, "project", call.params.projectId);
  },

  // Adds a user or changes a role. With a new manager, the previous manager becomes a member.
  "PUT projects/{projectId}/people/{userId}": (call) => {
    const { data, person, params, body } = call;
    const project = getVisibleSpace(call);
    const { role = "member" } = parsePartialFields(body, { role: parseProjectRole });
    const known = getProjectPerson(data, params.userId, project.id);
    if (known?.role === role) return known;
    const isNewMember = role === "member" && !known;
    // Users may add themselves to each space that they can see.
    const isAllowed = isNewMember
      ? params.userId === person.id || canUserInvite(data, person.id, project)
      : canUserEdit(data, person.id, project);
    if (!isAllowed) throw forbidden();
    const place = join(data, project, params.userId, role);
    if (role === "manager") {
      const managers = data.filter("projectPerson", { projectId: project.id, role });
      for (const { id } of managers) {
        if (id !== place.id) data.update("projectPerson", id, { role: "member" });
      }
    }
    return place;
  },

  "DELETE projects/{projectId}/people/{userId}": (call) => {
    const { data, person, params } = call;
    const project = getVisibleSpace(call);
    if (params.userId !== person.id && !canUserEdit(data, person.id, project)) throw forbidden();
    data.remove("projectPerson", createLinkId(project.id, params.userId));
  },

  "DELETE organizations/{organizationId}/people/{userId}/deleteGuestFromAllSpaces": (call) => {
    const { data, person, params } = call;
    const { userId } = params;
    const { id: organizationId } = getVisible(call, "organization", params.organizationId);
    const places = data
      .filter("projectPerson", { userId })
      .filter((place) => guestInProject(data, place)?.organizationId === organizationId);
    const isAllowed =
      userId === person.id ||
      places.every(({ projectId }) =>
        canUserEdit(data, person.id, getVisible(call, "project", projectId)),
      );
    if (!isAllowed) throw forbidden();
    for (const { id } of places) data.remove("projectPerson", id);
  },

  "PUT projects/{projectId}/followers/{userId}": (call) => {
    const { id: projectId } = getVisible(call, "project", call.params.projectId);
    const { id: userId } = getActiveMember(call, projectId, call.params.userId);
    return call.data.put("projectFollower", {
      id: createLinkId(projectId, userId),
      projectId,
      userId,
    });
  },

  // A user who stops following a space also stops following its lists and cards.
  "DELETE projects/{projectId}/followers/{userId}": (call) => {
    const { data, params } = call;
    const { id: projectId } = getVisible(call, "project", params.projectId);
    data.remove("projectFollower", createLinkId(projectId, params.userId));
    for (const { id } of data.filter("taskList", { projectId })) {
      data.remove("taskListFollower", createLinkId(id, params.userId));
    }
    for (const { id } of data.filter("task", { projectId })) {
      data.remove("taskFollower", createLinkId(id, params.userId));
    }
  },
});

/** Returns the requested space. Refuses conversations, because their members never change. */
function getVisibleSpace(call: Call<"projectId">): Project {
  const project = getVisible(call, "project", call.params.projectId);
  if (project.projectType !== "project") throw forbidden();
  return project;
}

/** Returns the spaces and conversations of a workspace that the user may see. */
export function getVisibleProjects(call: Call<"organizationId">): readonly Project[] {
  const { data, person, params } = call;
  const { id: organizationId } = getVisible(call, "organization", params.organizationId);
  return data
    .filter("project", { organizationId })
    .filter((project) => canUserSee(data, person.id, "project", project));
}

/** Whether a space or conversation matches the filters of a query. */
function matchesQuery(
  data: Data,
  userId: string,
  project: Project,
  query: URLSearchParams,
): boolean {
  const types = query.get("projectType")?.split(",");
  const fits = (name: string, value: () => string | boolean) =>
    !query.has(name) || query.get(name) === String(value());
  return (
    (!types || types.includes(project.projectType)) &&
    fits("status", () => project.status) &&
    fits("isMember", () => getProjectPerson(data, userId, project.id) !== undefined) &&
    fits("isVisible", () => isVisible(data, userId, project))
  );
}
