/*
 * Runs a timeline view through its whole life against a test service: create, filter, sign out,
 * fetch again and delete. One client changes the view, while a second session of the same user
 * reads what the service has stored.
 */
import { filtersActions } from "@/models/cards/filters/actions";
import { makeFilterId } from "@/models/cards/filters/filterIds";
import { onSignOutSuccess } from "@/store/app/actions";
import { idOf } from "../../../../service/scenarios";
import { webClientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { viewSettingsActions as actions } from "./webActions";
import { viewSettingsSelectors as selectors } from "./webSelectors";
import { PortfolioTileViewSettingsBody } from "./webViewSettings";

const client = webClientForTestFile();
const { state, dispatch } = client;
const timeline = {
  viewType: "timeline",
  containerType: "project",
  containerId: idOf("Website"),
} as const;
const { viewType, containerType, containerId } = timeline;
/**
 * A function, because the id has to be read from the current state after each step.
 */
const viewId = () => selectors.selectViewSettingsIdByTypeAndContainerId(state(), timeline) ?? "";
const filterId = makeFilterId(idOf("anna"), "timeline", containerId);

test("restores the settings and filter of a view after the user signs in again", async () => {
  await client.signIn("anna");
  const body = PortfolioTileViewSettingsBody.make({ visibleTimeStart: 1 });
  dispatch(actions.onCreateBaseViewSettings(viewType, containerType, containerId, body));
  dispatch(filtersActions.onSetFilterBy(filterId, "tags", ["a"]));
  const anna = await client.signInElsewhere("anna");
  const path = `GET viewSettings/${viewType}/${containerType}/${containerId}`;
  // The filter reaches the service in its own request after the view is created. Signing out
  // before it arrives could lose it.
  await until(async () => JSON.stringify(await anna.call(path)).includes('"tags":["a"]'));

  dispatch(onSignOutSuccess());
  expect(viewId()).toBe("");
  await client.signIn("anna");
  dispatch(actions.onFetchViewSettings(viewType, containerType, containerId));
  await until(() => viewId());
  // The filter comes back inside the body of the view, and the fetch passes it on to the filters
  // as a batch.
  expect(client.actions).toContain(filtersActions.onBatchFilters.type);
  const ofView = { viewId: viewId(), fieldName: "visibleTimeStart" } as const;
  expect(selectors.selectViewSettingsBodyField(state(), ofView)).toBe(1);

  // The store drops the view at once, so this is checked without waiting. The service follows
  // later, hence the `until`.
  dispatch(actions.onDeleteViewSettings(viewId()));
  expect(viewId()).toBe("");
  await until(async () =>
    JSON.stringify(await anna.call(path)).includes('"baseViewSettings":null'),
  );
});
