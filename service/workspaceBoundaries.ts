import type { Change, Data } from "./Data";
import type { Entities, EntityKind } from "./entities";
import { forbidden } from "./Refusal";

/** Entity types that must stay in their workspace. Most other entities belong to one of these. */
const workspaceEntityKinds: readonly EntityKind[] = [
  "userInOrganization",
  "tag",
  "project",
  "taskList",
  "task",
  "message",
];

/** Refuses changes that move an entity to another workspace or add one to an archived workspace. */
export function guardWorkspaceBoundaries(data: Data, { kind, operation, entity, before }: Change) {
  if (!workspaceEntityKinds.includes(kind)) return;
  const workspace = getWorkspaceId(data, entity);
  if (before && getWorkspaceId(data, before) !== workspace) throw forbidden();
  const isArchived = data.get("organization", workspace ?? "")?.status !== "exists";
  if (operation === "INSERT" && isArchived) throw forbidden();
}

function getWorkspaceId(data: Data, entity: Entities[EntityKind]): string | undefined {
  if ("organizationId" in entity) return entity.organizationId;
  return "projectId" in entity ? data.get("project", entity.projectId)?.organizationId : undefined;
}
