import type { Change, Data } from "./Data";
import type { Entities, Kind } from "./entities";
import { forbidden } from "./Refusal";

/** Entity types that must stay in their workspace. Other types depend on these, or on a user. */
const contents: readonly Kind[] = [
  "userInOrganization",
  "tag",
  "project",
  "taskList",
  "task",
  "message",
];

/**
 * Refuses every change that moves an entity to another workspace, or that adds an entity to an
 * archived workspace.
 */
export function guardBorders(data: Data, { kind, operation, entity, before }: Change) {
  if (!contents.includes(kind)) return;
  const workspace = workspaceOf(data, entity);
  if (before && workspaceOf(data, before) !== workspace) throw forbidden();
  const isArchived = data.get("organization", workspace ?? "")?.status !== "exists";
  if (operation === "INSERT" && isArchived) throw forbidden();
}

function workspaceOf(data: Data, entity: Entities[Kind]): string | undefined {
  if ("organizationId" in entity) return entity.organizationId;
  return "projectId" in entity ? data.get("project", entity.projectId)?.organizationId : undefined;
}
