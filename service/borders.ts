import type { Change, Data } from "./Data";
import type { Entities, Kind } from "./entities";
import { forbidden } from "./Refusal";

/** What makes up a workspace: the rest hangs on these, or is a person's own. */
const contents: readonly Kind[] = [
  "userInOrganization",
  "tag",
  "project",
  "taskList",
  "task",
  "message",
];

/**
 * Refuses what no workspace allows, whichever call makes the change: nothing moves from one into
 * another, and nothing new comes into an archived one.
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
