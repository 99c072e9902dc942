// Paths of the pages in the web client.

interface ProjectLink {
  readonly projectId: string;
}

interface TaskLink extends ProjectLink {
  readonly taskId: string;
}

const encode = (id: string) => encodeURIComponent(id);

export const makeProjectLink = ({ projectId }: ProjectLink) => `/projects/${encode(projectId)}`;

export const makeProjectChatLink = (project: ProjectLink) =>
  `${makeProjectLink(project)}/chat/tasks`;

export const makeTaskLink = ({ taskId, ...project }: TaskLink) =>
  `${makeProjectChatLink(project)}?taskId=${encode(taskId)}`;

export const makeProjectSettingsLink = (project: ProjectLink) =>
  `${makeProjectLink(project)}/chat/settings/`;

/** Returns the path to a conversation. `rightPanel` is ignored if `panel` is empty. */
export function makeConversationLink(conversationId: string, panel = "", rightPanel = ""): string {
  const parts = [conversationId, panel, panel && rightPanel].filter((part) => part);
  return `/conversations/${parts.map(encode).join("/")}`;
}
