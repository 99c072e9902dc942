/*
 * Stores how a person has set up the views of a container, such as a project or a task. A base
 * view has the baseId null, and linked views carry the id of their base in that field. GET returns
 * a base with its linked views, POST creates such a group through create, and the links route
 * attaches an existing view to a base.
 */
import { getVisible } from "../access";
import type { EntityKind, ViewSettings } from "../entities";
import { listOf, checkNewId, oneOf, parseFields, text } from "../fields";
import { invalid } from "../Refusal";
import { routes, type Call } from "../routing";

/**
 * Tells which kind of entity create looks up for a container. For "myTasks" the containerId is
 * taken as the id of an organization, and for "conversation" as that of a project.
 */
const entityKindByContainerType = {
  organization: "organization",
  myTasks: "organization",
  project: "project",
  portfolioSpaceTile: "project",
  conversation: "project",
  task: "task",
} as const satisfies Readonly<Record<string, EntityKind>>;
const containerTypes = Object.keys(
  entityKindByContainerType,
) as (keyof typeof entityKindByContainerType)[];

/** Routes for a user's own view settings. */
export const viewSettingsRoutes = routes({
  "GET viewSettings/{viewType}/{containerType}/{containerId}": (call) => {
    // The path parameters have the names of the stored fields, so they serve as filter conditions
    // as they are.
    const base = call.data
      .filter("viewSettings", { ...call.params, userId: call.person.id })
      .find(({ baseId }) => baseId === null);
    const linked = base ? call.data.filter("viewSettings", { baseId: base.id }) : [];
    return { baseViewSettings: base ?? null, linkedViewSettings: linked };
  },

  "POST viewSettings": (call) => {
    const { baseViewSettings, linkedViewSettings } = call.body;
    // The base comes first because each linked view stores its id.
    const { id } = create(call, baseViewSettings, null);
    for (const view of listOf(object)(linkedViewSettings ?? [])) create(call, view, id);
  },
  "PUT viewSettings/{viewId}": (call) => {
    const { id, settings } = getVisible(call, "viewSettings", call.params.viewId);
    const { settingsBody } = call.body;
    // Settings merge at the top level only: { a: 1, b: 2 } with the body { b: 3 } becomes { a: 1,
    // b: 3 }, while a nested object is replaced whole. Without settingsBody only the time changes.
    return call.data.update("viewSettings", id, {
      updatedAt: Date.now(),
      ...(settingsBody !== undefined && { settings: { ...settings, ...object(settingsBody) } }),
    });
  },
  "DELETE viewSettings/{viewId}": (call) =>
    call.data.remove("viewSettings", getVisible(call, "viewSettings", call.params.viewId).id),

  "POST viewSettings/{viewId}/links": (call) => {
    const { id: baseId } = getVisible(call, "viewSettings", call.params.viewId);
    const { linkedViewSettingsId } = parseFields(call.body, { linkedViewSettingsId: text });
    const { id } = getVisible(call, "viewSettings", linkedViewSettingsId);
    call.data.update("viewSettings", id, { baseId });
  },
});

function create(call: Call, body: unknown, baseId: string | null): ViewSettings {
  const view = parseFields(body, {
    id: text,
    viewType: text,
    containerType: oneOf(...containerTypes),
    containerId: text,
    settings: object,
  });
  getVisible(call, entityKindByContainerType[view.containerType], view.containerId);
  const time = Date.now();
  return call.data.insert("viewSettings", {
    ...view,
    id: checkNewId(call.data, "viewSettings", view.id),
    userId: call.person.id,
    createdAt: time,
    updatedAt: time,
    baseId,
  });
}

function object(value: unknown): object {
  // The type of null is also "object", so it needs its own test. Arrays pass.
  if (typeof value !== "object" || value === null) throw invalid();
  return value;
}
