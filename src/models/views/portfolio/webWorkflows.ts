/*
 * Keeps a portfolio as one base view of the organization plus a linked view for each space, whose
 * container id is the space id. Creation sends the base and its tiles in a single request. A later
 * change of the selection is worked out from the tiles in the store and handed to the view
 * settings workflows. Clearing filters goes from the base view to its linked views and on to their
 * spaces.
 */
import { VendaroClient } from "@/client/serviceContainer";
import { TaskFiltersContainerType } from "@/models/cards/filters/filterEnums";
import { makeFilterId } from "@/models/cards/filters/filterIds";
import { onClearFilters } from "@/models/cards/filters/workflows";
import { viewSettingsActions } from "@/models/views/settings/webActions";
import { viewSettingsSelectors } from "@/models/views/settings/webSelectors";
import {
  parseViewSettingsImmutableRecordsToAPIFormat,
  PortfolioViewSettingsBody,
  ViewContainerType,
  ViewSettings,
  ViewSettingsViewType,
} from "@/models/views/settings/webViewSettings";
import { createLinkedViewSettings, type NewView } from "@/models/views/settings/webWorkflows";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { edit, send } from "@/store/edits/edit";
import { put, select, takeEvery, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { trackRequest } from "@/store/requests/trackRequest";
import { selectFromWebState } from "@/store/webState";
import { portfolioActions, type PortfolioAction } from "./webActions";
import { generateDefaultPortfolioTileViewSettings } from "./webDefaultViewSettings";

const { restApiClient } = VendaroClient;

/** Handles actions for the portfolio: a view of the workspace, with a linked view for each tile. */
export function* portfolioWorkflows(): Workflow {
  yield* takeEvery(portfolioActions.onCreatePortfolioView, onCreatePortfolioView);
  yield* takeEvery(portfolioActions.onClearPortfolioFilters, onClearPortfolioFilters);
  yield* takeEvery(portfolioActions.onUpdatePortfolioViews, onUpdatePortfolioViews);
}

/**
 * Gives the base and the tiles the same shape for the service: the fields of the view, with the
 * body under `settings`.
 */
const convertViewToApiFormat = ({ viewSettings, viewSettingsBody }: NewView) =>
  parseViewSettingsImmutableRecordsToAPIFormat(viewSettings, viewSettingsBody);

function* onCreatePortfolioView({
  payload: { spaceIds },
}: PortfolioAction<"onCreatePortfolioView">): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  const requestType = "createViewSettingsWithLinkedSettings";
  // `requestType` names the tracked request and also picks the client method below, so it must
  // remain the name of such a method.
  yield* trackRequest(requestType, organizationId, function* () {
    const base: NewView = {
      viewSettings: ViewSettings.make({
        id: generateUuid("view"),
        containerType: ViewContainerType.ORGANIZATION,
        containerId: organizationId,
        viewType: ViewSettingsViewType.PORTFOLIO,
      }),
      viewSettingsBody: PortfolioViewSettingsBody.make(),
    };
    // Each call generates a new view id. The tiles are built once so that the store actions and
    // the request share the same ids.
    const tiles = spaceIds.map(generateDefaultPortfolioTileViewSettings);
    const { onCreateViewSettings } = viewSettingsActions;
    // Two spaces give three actions: one for the base, without a base id, and two for the tiles,
    // which carry the id of the base.
    yield* edit(
      [
        onCreateViewSettings(base.viewSettings, base.viewSettingsBody),
        ...tiles.map(({ viewSettings, viewSettingsBody }) =>
          onCreateViewSettings(viewSettings, viewSettingsBody, base.viewSettings.id),
        ),
      ],
      () =>
        send(
          restApiClient[requestType],
          convertViewToApiFormat(base),
          tiles.map(convertViewToApiFormat),
        ),
    );
  });
}

/** Creates tiles for newly selected spaces. Deletes tiles of spaces that were deselected. */
function* onUpdatePortfolioViews({
  payload: { selectedSpaceIds, portfolioViewId: baseViewId },
}: PortfolioAction<"onUpdatePortfolioViews">): Workflow {
  // Read before any tile is added, so the deletion loop below goes over the old tiles only.
  const tiles = yield* selectFromWebState(
    viewSettingsSelectors.selectLinkedViewSettingsByBaseViewId,
    {
      baseViewId,
    },
  );
  // Tiles are compared by space, because their own ids are generated. If A and B are shown and B
  // and C are selected, C gets a tile, A loses its tile, and B keeps its view with its settings.
  const shownIds = tiles.map(({ containerId }) => containerId);
  const addedIds = selectedSpaceIds.filter((id) => !shownIds.includes(id));
  if (addedIds.length > 0) {
    const added = addedIds.map(generateDefaultPortfolioTileViewSettings);
    yield* createLinkedViewSettings(added, baseViewId);
  }
  for (const { id, containerId = "" } of tiles) {
    if (!selectedSpaceIds.includes(containerId)) {
      yield* put(viewSettingsActions.onDeleteViewSettings(id));
    }
  }
}

function* onClearPortfolioFilters(): Workflow {
  const { userId, organizationId } = yield* select(selectCurrentIds);
  const baseViewId = yield* selectFromWebState(
    viewSettingsSelectors.selectViewSettingsIdByTypeAndContainerId,
    {
      viewType: ViewSettingsViewType.PORTFOLIO,
      containerId: organizationId,
      containerType: ViewContainerType.ORGANIZATION,
    },
  );
  const spaceIds = yield* selectFromWebState(
    viewSettingsSelectors.selectLinkedViewContainerIdsByBaseViewId,
    {
      baseViewId: baseViewId ?? "",
    },
  );
  // A filter id combines user, tile type and space, so this concerns the filters of the current
  // user. `yield*` finishes one tile before it starts the next.
  for (const spaceId of spaceIds) {
    const kind = TaskFiltersContainerType.PORTFOLIO_SPACE_TILE;
    yield* onClearFilters({ payload: { filterId: makeFilterId(userId, kind, spaceId) } });
  }
}
