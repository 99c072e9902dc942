/*
 * Carries changes of views to the store and the service, and loads stored views back. A change by
 * the user runs as a tracked request around an `edit`, which pairs the store actions with the
 * calls to send. A fetch turns the response into actions that bring the store in line with the
 * service. Filters live in their own model but are saved in the body of a view, so successful
 * filter changes are copied into views here, and fetched bodies are unpacked into filters again.
 */
import { Map as Table } from "immutable";
import { VendaroClient } from "@/client/serviceContainer";
import { filtersActions, type FiltersAction } from "@/models/cards/filters/actions";
import { getFilterContainerId, getViewContainerType } from "@/models/cards/filters/filterIds";
import type { AnyAction } from "@/store/actions";
import { edit, send } from "@/store/edits/edit";
import { cps, put, takeEvery, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { parseEntities, entity, asObject, type Entity } from "@/store/records";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { selectFromWebState } from "@/store/webState";
import { viewSettingsActions as actions, type ViewSettingsAction } from "./webActions";
import { viewSettingsSelectors } from "./webSelectors";
import {
  extractFiltersFromViewSettingsBody,
  parseViewSettingsFromAPI,
  parseViewSettingsImmutableRecordsToAPIFormat,
  ViewSettings,
  type ViewSettingsBody,
} from "./webViewSettings";

const { restApiClient } = VendaroClient;

/** Stores and fetches the views that the user has configured. */
export function* viewSettingsWorkflows(): Workflow {
  yield* takeEvery(actions.onCreateBaseViewSettings, onCreateBaseViewSettings);
  yield* takeEvery(actions.onUpdateViewSettings, onUpdateViewSettings);
  yield* takeEvery(actions.onUpdateViewSettingsBody, onUpdateViewSettingsBody);
  yield* takeEvery(actions.onDeleteViewSettings, onDeleteViewSettings);
  yield* takeEvery(actions.onFetchViewSettings, onFetchViewSettings);
  // These four actions share one handler, because it saves the whole resulting filter and does not
  // need to know which part changed. It waits for the success actions, which carry that result.
  for (const change of [
    filtersActions.onSetFilterBySuccess,
    filtersActions.onSetSortBySuccess,
    filtersActions.onSetGroupBySuccess,
    filtersActions.onClearFiltersSuccess,
  ]) {
    yield* takeEvery(change, saveFilterInViews);
  }
}

function* onCreateBaseViewSettings({
  payload: { viewSettingsBody, ...fields },
}: ViewSettingsAction<"onCreateBaseViewSettings">): Workflow {
  const { containerType, containerId } = fields;
  const requestType = "createViewSettingsWithLinkedSettings";
  yield* trackRequest(requestType, [containerType, containerId], function* () {
    // The id is generated in the client, so the store and the service can use the same one without
    // waiting for a response.
    const view = ViewSettings.make({ ...fields, id: generateUuid("view") });
    yield* edit([actions.onCreateViewSettings(view, viewSettingsBody)], () =>
      send(
        restApiClient[requestType],
        parseViewSettingsImmutableRecordsToAPIFormat(view, viewSettingsBody),
        [],
      ),
    );
  });
}

/**
 * A view and its body before they are stored. The view must already have its id, since the link to
 * the base is made with it.
 */
export interface NewView {
  readonly viewSettings: ViewSettings;
  readonly viewSettingsBody: ViewSettingsBody;
}

/** Creates views, and links them to an existing base view. */
export function* createLinkedViewSettings(items: readonly NewView[], baseViewId: string): Workflow {
  yield* trackRequest("createLinkedViewSettingsForBaseView", baseViewId, function* () {
    // The store learns of the view and its link from one action, while the service needs two calls
    // for each view.
    const created = items.map(({ viewSettings, viewSettingsBody }) =>
      actions.onCreateViewSettings(viewSettings, viewSettingsBody, baseViewId),
    );
    yield* edit(created, function* () {
      // For each item the view is sent before its link, because the link refers to the view by id.
      // Two items give the order view 1, link 1, view 2, link 2.
      for (const { viewSettings, viewSettingsBody } of items) {
        const view = parseViewSettingsImmutableRecordsToAPIFormat(viewSettings, viewSettingsBody);
        yield* send(restApiClient.createViewSettingsWithLinkedSettings, view, null);
        yield* send(restApiClient.createViewSettingsLink, baseViewId, viewSettings.id);
      }
    });
  });
}

function* onUpdateViewSettings(action: ViewSettingsAction<"onUpdateViewSettings">): Workflow {
  const { viewId, settings } = action.payload;
  yield* trackRequest("updateViewSettings", viewId, function* () {
    // The incoming action is itself the change for the store. The service gets fields of the view
    // under `settings`, while `onUpdateViewSettingsBody` sends fields of the body to the same
    // method under `settingsBody`.
    yield* edit([action], () => send(restApiClient.updateViewSettingsById, viewId, { settings }));
  });
}

function* onUpdateViewSettingsBody(
  action: ViewSettingsAction<"onUpdateViewSettingsBody">,
): Workflow {
  const { viewId, settings: settingsBody } = action.payload;
  yield* trackRequest("updateViewSettingsBody", viewId, function* () {
    yield* edit([action], () =>
      send(restApiClient.updateViewSettingsById, viewId, { settingsBody }),
    );
  });
}

function* onDeleteViewSettings({
  payload: { viewId },
}: ViewSettingsAction<"onDeleteViewSettings">): Workflow {
  yield* trackRequest("deleteViewSettingsById", viewId, function* () {
    // The base id has to be read before the edit, because the success action deletes the entry
    // that holds it. It is undefined for a view without a base.
    const baseViewId = yield* selectFromWebState(
      viewSettingsSelectors.selectBaseViewSettingsIdByLinkedViewSettingsId,
      { linkedViewId: viewId },
    );
    yield* edit([actions.onDeleteViewSettingsSuccess(viewId, baseViewId)], () =>
      send(restApiClient.deleteViewSettingsById, viewId),
    );
  });
}

function* onFetchViewSettings({
  payload: { viewType, containerType, containerId },
}: ViewSettingsAction<"onFetchViewSettings">): Workflow {
  yield* trackFetch("getViewSettings", [viewType, containerId], function* () {
    const response = yield* cps(
      restApiClient.getViewSettings,
      viewType,
      containerType,
      containerId,
    );
    const { baseViewSettings, linkedViewSettings } = asObject(response);
    const base = entity(baseViewSettings);
    if (!base) return []; // the user has not configured this view yet
    const linked = parseEntities(linkedViewSettings);
    // These are the links in the store before the response is applied. If the store links v1 and
    // v2 and the service returns v2 and v3, v1 is removed, and v2 and v3 are stored.
    const knownIds = yield* selectFromWebState(
      viewSettingsSelectors.selectLinkedViewIdsByBaseViewId,
      {
        baseViewId: base.id,
      },
    );
    return [
      // Remove views that were deleted in another browser. The feed does not report this.
      ...knownIds
        .filter((knownId) => !linked.some(({ id }) => id === knownId))
        .map((id) => actions.onDeleteViewSettingsSuccess(id, base.id)),
      ...createViewActions(base, linked),
    ];
  });
}

/** Returns the actions that store a view, its linked views, and the filters of all these views. */
function createViewActions(base: Entity, linked: readonly Entity[]): readonly AnyAction[] {
  // The base must stay first: the code below treats place 0 as the base and links each later view
  // to it.
  const views = [base, ...linked].map(parseViewSettingsFromAPI);
  // `flatMap` drops the empty list that stands for a view without a filter. Three views of which
  // one has a filter give a list of one.
  const filters = views.flatMap(
    ({ viewSettingsBody }) => extractFiltersFromViewSettingsBody(viewSettingsBody) ?? [],
  );
  // The filters go into one action, keyed by their own ids. It is left out when no view has a
  // filter.
  return [
    ...views.map(({ viewSettings, viewSettingsBody }, place) =>
      actions.onCreateViewSettings(viewSettings, viewSettingsBody, place > 0 ? base.id : undefined),
    ),
    ...(filters.length > 0
      ? [filtersActions.onBatchFilters(Table(filters.map((filter) => [filter.id, filter])))]
      : []),
  ];
}

/** Saves a changed filter in the settings of its view. Some filters don't belong to a view. */
function* saveFilterInViews({ payload }: FiltersAction<"onSetFilterBySuccess">): Workflow {
  const { filter, filterId } = payload.actionResult.data;
  // The container type comes from a lookup, because the filter id can use another name for it. The
  // test makes a filter of kind `timeline` that ends up in a view of a `project`.
  const containerType = getViewContainerType(filterId);
  const containerId = getFilterContainerId(filterId);
  if (!containerType || !containerId) return;
  // The view type plays no part in this search. If a board and a timeline of the same project are
  // in the store, both get the filter.
  const viewIds = yield* selectFromWebState(
    viewSettingsSelectors.selectViewSettingsIdsByContainerId,
    {
      containerId,
      containerType,
    },
  );
  // `put` hands each change to `onUpdateViewSettingsBody` above, which updates the store and sends
  // the body to the service. If no view matches, nothing is saved.
  for (const viewId of viewIds) {
    yield* put(actions.onUpdateViewSettingsBody(viewId, { filters: filter }));
  }
}
