import type { Change } from "./Data";
import type { ChangedProp } from "./entities";

/**
 * What an edit has changed, in its order. The place of a card or list among its neighbours counts only
 * when it has moved to another list or space. Whether a card is done stands beside any new progress.
 */
export function changedPropsOf({ before, entity, fields }: Change): readonly ChangedProp[] {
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
