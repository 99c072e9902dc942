import { randomUUID } from "node:crypto";
import { changedPropsOf } from "./changedProps";
import type { Change, Data } from "./Data";
import type { Activity, ChangedProp, Kind } from "./entities";
import { projectOf } from "./spaces";

/** Adds a user's changes to the history of cards and spaces. Chats show this history. */
export function writeHistory(data: Data, actorId: string, changes: readonly Change[]) {
  for (const { changedProps = [], ...entry } of changes.flatMap((change) => tell(data, change))) {
    const id = randomUUID();
    data.insert("activity", {
      ...entry,
      id,
      organizationId: projectOf(data, entry.containerId)?.organizationId ?? "",
      actorId,
      createdAt: Date.now(),
      changedProps: changedProps.map((prop) => ({ ...prop, id: randomUUID(), activityId: id })),
    });
  }
}

type Entry = Omit<Activity, "id" | "organizationId" | "actorId" | "createdAt" | "changedProps"> & {
  readonly changedProps?: readonly ChangedProp[];
};

const tell = <K extends Kind>(data: Data, change: Change<K>): readonly Entry[] =>
  entries[change.kind]?.(data, change) ?? [];

const inCard = (containerId: string) => ({ containerType: "task", containerId }) as const;
const inSpace = (containerId: string) => ({ containerType: "project", containerId }) as const;

const target = (targetType: Activity["targetType"], targetId: string, targetValue = "") => ({
  targetType,
  targetId,
  targetValue,
});

/** Creates the history entry for an update. Returns none if no property has changed. */
const modified = (entry: Omit<Entry, "type">, changedProps: readonly ChangedProp[]): Entry[] =>
  changedProps.length > 0 ? [{ ...entry, type: "modify", changedProps }] : [];

/** Functions that create the history entries for a change, by entity type. */
const entries: { readonly [K in Kind]?: (data: Data, change: Change<K>) => readonly Entry[] } = {
  project: (_data, change) => {
    const { id, name } = change.entity;
    const entry = { ...inSpace(id), ...target("project", id, name) };
    return change.operation === "INSERT"
      ? [{ ...entry, type: "create" }]
      : modified(entry, changedPropsOf(change));
  },

  projectPerson: (data, { operation, entity: { projectId, userId } }) => {
    const entry = { ...inSpace(projectId), ...target("user", userId) };
    if (operation === "INSERT") return [{ ...entry, type: "add" }];
    return operation === "DELETE" ? [{ ...entry, type: "remove", collectionName: "people" }] : [];
  },

  task: (_data, change) => {
    const { id, name, projectId } = change.entity;
    const card = target("task", id, name);
    return change.operation === "INSERT"
      ? [
          { ...inCard(id), ...card, type: "create" },
          { ...inSpace(projectId), ...card, type: "add" },
        ]
      : modified({ ...inCard(id), ...card }, changedPropsOf(change));
  },

  taskPerson: (_data, { operation, entity: { taskId, userId } }) => {
    const entry = { ...inCard(taskId), ...target("user", userId) };
    if (operation === "UPDATE") return [];
    return [{ ...entry, type: operation === "INSERT" ? "add" : "remove" }];
  },

  taskTags: (data, { operation, entity: { taskId, tagId } }) =>
    operation === "INSERT"
      ? [
          {
            ...inCard(taskId),
            ...target("tag", tagId, data.get("tag", tagId)?.name),
            type: "add",
          },
        ]
      : [],

  extensionCustomFieldValue: (data, { before, entity: { targetId, name, value } }) =>
    name === "estimatedEffort" && before?.value !== value
      ? modified(
          { ...inCard(targetId), ...target("task", targetId, data.get("task", targetId)?.name) },
          [{ propertyName: "agile.estimatedEffort", old: before?.value ?? null, new: value }],
        )
      : [],
};
