/*
 * Turns changes to stored entities into activities. `writeHistory` passes each change to the
 * function for its kind in `entries`, which decides whether the change is worth an entry and in
 * which chat it appears, that of the card or of the space. It then adds the id, workspace, actor
 * and time that all activities need. Kinds without a function, including "activity" itself, leave
 * no history.
 */
import { randomUUID } from "node:crypto";
import { getChangedProps } from "./changedProps";
import type { Change, Data } from "./Data";
import type { Activity, ChangedProp, EntityKind } from "./entities";
import { findProject } from "./spaces";

/** Adds a user's changes to the history of cards and spaces. Chats show this history. */
export function writeHistory(data: Data, actorId: string, changes: readonly Change[]) {
  for (const { changedProps = [], ...entry } of changes.flatMap((change) =>
    createHistoryEntries(data, change),
  )) {
    // Create the id before the insertion, because each changed property must refer to its activity
    // by this id.
    const id = randomUUID();
    data.insert("activity", {
      ...entry,
      id,
      organizationId: findProject(data, entry.containerId)?.organizationId ?? "",
      actorId,
      createdAt: Date.now(),
      changedProps: changedProps.map((prop) => ({ ...prop, id: randomUUID(), activityId: id })),
    });
  }
}

type HistoryEntry = Omit<
  Activity,
  "id" | "organizationId" | "actorId" | "createdAt" | "changedProps"
> & {
  readonly changedProps?: readonly ChangedProp[];
};

const createHistoryEntries = <K extends EntityKind>(
  data: Data,
  change: Change<K>,
): readonly HistoryEntry[] => entries[change.kind]?.(data, change) ?? [];

const getCardContainerFields = (containerId: string) =>
  ({ containerType: "task", containerId }) as const;
const getSpaceContainerFields = (containerId: string) =>
  ({ containerType: "project", containerId }) as const;

/**
 * The default also applies when a caller passes undefined, so a tag or card that is not found
 * gives an empty `targetValue`.
 */
const target = (targetType: Activity["targetType"], targetId: string, targetValue = "") => ({
  targetType,
  targetId,
  targetValue,
});

/** Creates the history entry for an update. Returns none if no property has changed. */
const createModifyEntries = (
  entry: Omit<HistoryEntry, "type">,
  changedProps: readonly ChangedProp[],
): HistoryEntry[] => (changedProps.length > 0 ? [{ ...entry, type: "modify", changedProps }] : []);

/** Functions that create the history entries for a change, by entity type. */
const entries: {
  readonly [K in EntityKind]?: (data: Data, change: Change<K>) => readonly HistoryEntry[];
} = {
  project: (_data, change) => {
    const { id, name } = change.entity;
    const entry = { ...getSpaceContainerFields(id), ...target("project", id, name) };
    return change.operation === "INSERT"
      ? [{ ...entry, type: "create" }]
      : createModifyEntries(entry, getChangedProps(change));
  },

  // A change of role writes nothing: only joining and leaving the space create entries.
  projectPerson: (data, { operation, entity: { projectId, userId } }) => {
    const entry = { ...getSpaceContainerFields(projectId), ...target("user", userId) };
    if (operation === "INSERT") return [{ ...entry, type: "add" }];
    return operation === "DELETE" ? [{ ...entry, type: "remove", collectionName: "people" }] : [];
  },

  // A new card creates two entries, "create" in its own chat and "add" in the chat of its space.
  // Later changes appear only in the card's chat.
  task: (_data, change) => {
    const { id, name, projectId } = change.entity;
    const card = target("task", id, name);
    return change.operation === "INSERT"
      ? [
          { ...getCardContainerFields(id), ...card, type: "create" },
          { ...getSpaceContainerFields(projectId), ...card, type: "add" },
        ]
      : createModifyEntries({ ...getCardContainerFields(id), ...card }, getChangedProps(change));
  },

  taskPerson: (_data, { operation, entity: { taskId, userId } }) => {
    const entry = { ...getCardContainerFields(taskId), ...target("user", userId) };
    if (operation === "UPDATE") return [];
    return [{ ...entry, type: operation === "INSERT" ? "add" : "remove" }];
  },

  // Only adding a tag creates an entry. The tag's name is copied into the entry, so later changes
  // to the tag do not alter it.
  taskTags: (data, { operation, entity: { taskId, tagId } }) =>
    operation === "INSERT"
      ? [
          {
            ...getCardContainerFields(taskId),
            ...target("tag", tagId, data.get("tag", tagId)?.name),
            type: "add",
          },
        ]
      : [],

  // Of all custom fields, only the estimate has a history. A first estimate of 3 has no `before`,
  // so the entry goes from null to 3. Storing 3 again creates no entry, because the value is
  // equal.
  extensionCustomFieldValue: (data, { before, entity: { targetId, name, value } }) =>
    name === "estimatedEffort" && before?.value !== value
      ? createModifyEntries(
          {
            ...getCardContainerFields(targetId),
            ...target("task", targetId, data.get("task", targetId)?.name),
          },
          [{ propertyName: "agile.estimatedEffort", old: before?.value ?? null, new: value }],
        )
      : [],
};
