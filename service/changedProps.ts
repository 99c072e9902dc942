import type { Change } from "./Data";
import type { ChangedProp } from "./entities";

/**
 * Returns the properties that an update has changed. The app expects `order` only if a card or list
 * has moved to another list or space. It expects `status` even if only `progress` has changed.
 */
export function getChangedProps({ before, entity, fields }: Change): readonly ChangedProp[] {
  if (!before) return [];
  const old: Readonly<Record<string, unknown>> = { ...before };
  const now: Readonly<Record<string, unknown>> = { ...entity };
  const differs = (name: string) => old[name] !== now[name];
  const hasMoved = differs("taskListId" in now ? "taskListId" : "projectId");
  return [...new Set([...Object.keys(fields), "order"])]
    .filter((name) =>
      name === "order" ? hasMoved : differs(name) || (name === "status" && differs("progress")),
    )
    .map((propertyName) => ({ propertyName, old: old[propertyName], new: now[propertyName] }));
}
