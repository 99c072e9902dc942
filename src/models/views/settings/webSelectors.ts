/*
 * Reads views, bodies and links from the view settings state. Small selectors pick one table each,
 * and the keyed selectors combine them, for example by turning the linked ids of a base view into
 * views and those into container ids. Views can be looked up by id, by base view or by container.
 * The workflows use the same selectors to decide what to create, save or delete.
 */
import type { Ids } from "@/store/lists";
import { createKeyedSelector } from "@/store/selectors";
import type { WebState } from "@/store/webState";
import type { PortfolioTileViewSettingsBody, ViewSettings } from "./webViewSettings";

interface ViewProps {
  readonly viewId: string;
}
interface BaseViewProps {
  readonly baseViewId: string;
}
interface ContainerProps {
  readonly containerId: string;
  readonly containerType: string;
}
interface ViewTypeProps extends ContainerProps {
  readonly viewType: string;
}

/**
 * One shared list for a base without links. A new `[]` on each call would look like a change to
 * code that compares by reference.
 */
const none: Ids = [];

/**
 * The table selectors below go through this one, so the key of the state is named in a single
 * place.
 */
const selectViewSettingsDomain = (state: WebState) => state.ViewSettingsModel;
const selectViewsSettingsData = (state: WebState) =>
  selectViewSettingsDomain(state).viewSettingsData;
const selectViewsSettingsBodyData = (state: WebState) =>
  selectViewSettingsDomain(state).viewSettingsBody;
const selectViewsSettingsLinks = (state: WebState) =>
  selectViewSettingsDomain(state).viewSettingsLinks;
const selectBaseViewSettingsIdByLinkedViewSettingsIdData = (state: WebState) =>
  selectViewSettingsDomain(state).baseViewSettingsIdByLinkedViewSettingsId;

const selectViewSettingsByViewId = (state: WebState, { viewId }: ViewProps) =>
  selectViewsSettingsData(state).get(viewId);
const selectViewSettingsBody = (state: WebState, { viewId }: ViewProps) =>
  selectViewsSettingsBodyData(state).get(viewId);

/** Creates a selector for one field of a view. It returns null if the view is not loaded. */
const createFieldSelector =
  <Name extends keyof ViewSettings>(name: Name) =>
  (state: WebState, props: ViewProps) => {
    const view = selectViewSettingsByViewId(state, props);
    return view ? view[name] : null;
  };

/**
 * Returns an empty list for an unknown base, so callers can loop over the result without a check.
 */
const selectLinkedViewIdsByBaseViewId = (state: WebState, { baseViewId }: BaseViewProps): Ids =>
  selectViewsSettingsLinks(state).get(baseViewId, none);

/**
 * Keeps the order of the links. An id whose view is not in the store is left out, so the result
 * can be shorter than the list of ids.
 */
const selectLinkedViewSettingsByBaseViewId = createKeyedSelector(
  ["baseViewId"],
  [selectLinkedViewIdsByBaseViewId, selectViewsSettingsData],
  (ids, views) => ids.map((id) => views.get(id)).filter((view) => view !== undefined),
);

/**
 * Both parts must match. A view of project 7 does not belong to task 7, although the ids are
 * equal.
 */
const belongsToContainer = (view: ViewSettings, { containerId, containerType }: ContainerProps) =>
  view.containerId === containerId && view.containerType === containerType;

/**
 * The table is keyed by view id, so this searches through the views. If several match, it returns
 * the first one that the map yields, and an Immutable `Map` does not promise an order. `findKey`
 * gives undefined when nothing matches, which becomes null here.
 */
const selectViewSettingsIdByTypeAndContainerId = (state: WebState, props: ViewTypeProps) =>
  selectViewsSettingsData(state).findKey(
    (view) => view.viewType === props.viewType && belongsToContainer(view, props),
  ) ?? null;

/** Selects the view of this type for a container, and its linked views, with the oldest first. */
const selectViewSettingsByTypeAndContainerId = createKeyedSelector(
  ["viewType", "containerId", "containerType"],
  [selectViewSettingsIdByTypeAndContainerId, selectViewsSettingsData, selectViewsSettingsLinks],
  (baseId, views, links) => {
    // Null for the linked views means that there is no base view. A base view without links gets
    // an empty list instead.
    if (baseId === null) return { baseViewSettings: null, linkedViewSettings: null };
    // `sort` works in place, but `map` and `filter` have already made a new array, so the list in
    // the store stays untouched. Views created at 30 and 10 come out as 10, 30.
    return {
      baseViewSettings: views.get(baseId) ?? null,
      linkedViewSettings: links
        .get(baseId, none)
        .map((id) => views.get(id))
        .filter((view) => view !== undefined)
        .sort((a, b) => (a.createdAt ?? 0) - (b.createdAt ?? 0)),
    };
  },
);

export const viewSettingsSelectors = {
  selectViewSettingsDomain,
  selectViewsSettingsData,
  selectViewsSettingsBodyData,
  selectViewsSettingsLinks,
  selectBaseViewSettingsIdByLinkedViewSettingsIdData,

  selectViewSettingsByViewId,
  selectViewSettingsContainerId: createFieldSelector("containerId"),
  selectViewSettingsContainerType: createFieldSelector("containerType"),
  selectViewSettingsViewType: createFieldSelector("viewType"),
  selectViewSettingsBody,
  // Returns null if the body is not loaded, but undefined if the body has no such field.
  selectViewSettingsBodyField: (
    state: WebState,
    {
      fieldName,
      ...props
    }: ViewProps & { readonly fieldName: keyof PortfolioTileViewSettingsBody },
  ) => {
    // Typed as partial because the body of a portfolio view has only `filters`. Asking it for
    // `visibleTimeStart` is allowed and finds nothing.
    const body: Partial<PortfolioTileViewSettingsBody> | undefined = selectViewSettingsBody(
      state,
      props,
    );
    return body ? body[fieldName] : null;
  },

  // Undefined for a view that has no base, and for an unknown id.
  selectBaseViewSettingsIdByLinkedViewSettingsId: (
    state: WebState,
    { linkedViewId }: { readonly linkedViewId: string },
  ) => selectBaseViewSettingsIdByLinkedViewSettingsIdData(state).get(linkedViewId),
  selectLinkedViewIdsByBaseViewId,
  selectLinkedViewSettingsByBaseViewId,
  selectLinkedViewContainerIdsByBaseViewId: createKeyedSelector(
    ["baseViewId"],
    [selectLinkedViewSettingsByBaseViewId],
    (views) => views.map(({ containerId }) => containerId),
  ),

  selectViewSettingsIdByTypeAndContainerId,
  selectViewSettingsIdsByContainerId: createKeyedSelector(
    ["containerId", "containerType"],
    [selectViewsSettingsData, (_state: WebState, container: ContainerProps) => container],
    (views, container): Ids => [
      ...views.filter((view) => belongsToContainer(view, container)).keys(),
    ],
  ),
  selectViewSettingsByTypeAndContainerId,
  selectViewSettingsIdsByTypeAndContainerId: createKeyedSelector(
    ["viewType", "containerId", "containerType"],
    [selectViewSettingsByTypeAndContainerId],
    ({ baseViewSettings, linkedViewSettings }) => ({
      baseViewSettingsId: baseViewSettings?.id ?? null,
      linkedViewSettingsIds: linkedViewSettings?.map(({ id }) => id) ?? none,
    }),
  ),
};
