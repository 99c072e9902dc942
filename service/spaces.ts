import { randomUUID } from "node:crypto";
import { generateConversationId } from "@/store/conversationId";
import { getProjectPerson, getWorkspaceRole } from "./access";
import type { Data } from "./Data";
import { createLinkId, type Project, type ProjectRole, type Role } from "./entities";
import { notFound } from "./Refusal";

export const addWorkspaceMember = (
  data: Data,
  organizationId: string,
  userId: string,
  role: Role,
  id: string = randomUUID(),
) =>
  data.insert("userInOrganization", {
    id,
    userId,
    organizationId,
    role,
    entityStatus: "exists",
  });

type NewProject = Pick<Project, "id" | "organizationId" | "projectType"> & Partial<Project>;

/** Adds a space or conversation without members. */
export const addProject = (data: Data, project: NewProject) =>
  data.insert("project", {
    name: "",
    description: "",
    color: "#1584fc",
    isPrivate: false,
    status: "exists",
    ...project,
  });

/** Adds a user to a space or conversation, or changes the user's role there. */
export function join(data: Data, project: Project, userId: string, role: ProjectRole) {
  if (!getWorkspaceRole(data, userId, project.organizationId)) throw notFound();
  const projectId = project.id;
  return data.put("projectPerson", {
    id: createLinkId(projectId, userId),
    projectId,
    userId,
    role,
  });
}

export const getProjectPeople = (data: Data, projectId: string) =>
  data.filter("projectPerson", { projectId }).map(({ userId, role }) => ({ userId, role }));

/** Returns the space or conversation with this id, or the space of the card with this id. */
export const findProject = (data: Data, id: string) =>
  data.get("project", data.get("task", id)?.projectId ?? id);

/** Creates a conversation between users. The first user is the one who started it. */
export function addConversation(
  data: Data,
  organizationId: string,
  people: readonly string[],
  id: string = randomUUID(),
) {
  const conversation = addProject(data, {
    id,
    organizationId,
    projectType: people.length > 2 ? "group-chat" : "direct-chat",
    isPrivate: true,
  });
  people.forEach((userId, place) =>
    join(data, conversation, userId, place === 0 ? "manager" : "member"),
  );
  return conversation;
}

/** Returns the conversation that has exactly these members. */
export function findConversation(data: Data, organizationId: string, people: readonly string[]) {
  const wanted = generateConversationId(people, organizationId);
  return data
    .filter("project", { organizationId })
    .find(
      (project) => project.projectType !== "project" && getConversationId(data, project) === wanted,
    );
}

/** Returns the id that the app uses for a conversation. It is computed from the members' ids. */
export const getConversationId = (data: Data, { id, organizationId }: Project) =>
  generateConversationId(
    data.filter("projectPerson", { projectId: id }).map(({ userId }) => userId),
    organizationId,
  );

/** Whether a user's list of conversations shows this conversation. True until the user hides it. */
export const isVisible = (data: Data, userId: string, project: Project) =>
  data.find("conversationSettings", {
    userId,
    conversationHash: getConversationId(data, project),
  })?.isVisible ?? true;

/** Returns the first space of which the user is a member, or else the first conversation. */
export function findFirstProject(data: Data, userId: string, organizationId: string) {
  const own = data
    .filter("project", { organizationId, status: "exists" })
    .filter(({ id }) => getProjectPerson(data, userId, id));
  return own.find(({ projectType }) => projectType === "project") ?? own[0];
}
