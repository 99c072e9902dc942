import { randomUUID } from "node:crypto";
import { textToUuid } from "../src/store/textToUuid";
import { placeIn, roleIn } from "./access";
import type { Data } from "./Data";
import { linkId, type Project, type ProjectRole, type Role } from "./entities";
import { notFound } from "./Refusal";

export const addMember = (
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

/** Gives a person a place in a space or conversation, or another role there. */
export function join(data: Data, project: Project, userId: string, role: ProjectRole) {
  if (!roleIn(data, userId, project.organizationId)) throw notFound();
  const projectId = project.id;
  return data.put("projectPerson", { id: linkId(projectId, userId), projectId, userId, role });
}

export const peopleOf = (data: Data, projectId: string) =>
  data.filter("projectPerson", { projectId }).map(({ userId, role }) => ({ userId, role }));

/** Begins the conversation of some people; the first of them began it. */
export function addConversation(
  data: Data,
  organizationId: string,
  people: readonly string[],
  id: string = randomUUID(),
) {
  const conversation = data.insert("project", {
    id,
    organizationId,
    projectType: people.length > 2 ? "group-chat" : "direct-chat",
    name: "",
    description: "",
    color: "#1584fc",
    isPrivate: true,
    status: "exists",
  });
  people.forEach((userId, place) =>
    join(data, conversation, userId, place === 0 ? "manager" : "member"),
  );
  return conversation;
}

/** The conversation of exactly these people. */
export function conversationOf(data: Data, organizationId: string, people: readonly string[]) {
  const wanted = conversationHash(organizationId, people);
  return data
    .filter("project", { organizationId })
    .find((project) => project.projectType !== "project" && hashOf(data, project) === wanted);
}

/** The text by which every client knows the conversation of these people. */
const conversationHash = (organizationId: string, people: readonly string[]) =>
  textToUuid(`${[...new Set(people)].sort().join("")}::${organizationId}`);

const hashOf = (data: Data, { id, organizationId }: Project) =>
  conversationHash(
    organizationId,
    data.filter("projectPerson", { projectId: id }).map(({ userId }) => userId),
  );

/** Whether a person keeps a conversation in the list of them: all but those that they hid. */
export const isVisible = (data: Data, userId: string, project: Project) =>
  data.find("conversationSettings", { userId, conversationHash: hashOf(data, project) })
    ?.isVisible ?? true;

/** The space that a person sees first in a workspace; a guest may have a conversation alone. */
export function firstProjectOf(data: Data, userId: string, organizationId: string) {
  const own = data
    .filter("project", { organizationId, status: "exists" })
    .filter(({ id }) => placeIn(data, userId, id));
  return own.find(({ projectType }) => projectType === "project") ?? own[0];
}
