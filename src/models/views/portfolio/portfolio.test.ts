import { filtersActions } from "@/models/cards/filters/actions";
import { makeFilterId } from "@/models/cards/filters/filterIds";
import { filtersSelectors } from "@/models/cards/filters/selectors";
import { viewSettingsActions } from "@/models/views/settings/webActions";
import { viewSettingsSelectors as selectors } from "@/models/views/settings/webSelectors";
import { idOf } from "../../../../service/scenarios";
import { webClientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { portfolioActions } from "./webActions";

const client = webClientForTestFile();
const { state, dispatch } = client;
const [website, garden, kitchen] = ["Website", "Garden", "Kitchen"].map(idOf) as [
  string,
  string,
  string,
];
const portfolio = {
  viewType: "portfolio",
  containerType: "organization",
  containerId: idOf("acme"),
} as const;
const baseViewId = () =>
  selectors.selectViewSettingsIdByTypeAndContainerId(state(), portfolio) ?? "";
const spaces = () =>
  selectors.selectLinkedViewContainerIdsByBaseViewId(state(), { baseViewId: baseViewId() });

test("shows a portfolio tile for each selected space", async () => {
  await client.signIn("anna");
  const anna = await client.signInElsewhere("anna");
  for (const name of ["Garden", "Kitchen"]) {
    const space = { organizationId: idOf("acme"), projectType: "project", name, projectPeople: [] };
    await anna.call(`PUT projects/${idOf(name)}`, space);
  }
  dispatch(portfolioActions.onCreatePortfolioView([website, garden]));
  expect(spaces()).toEqual([website, garden]);

  const filterId = makeFilterId(idOf("anna"), "portfolioSpaceTile", garden);
  dispatch(filtersActions.onSetFilterBy(filterId, "status", "all"));
  dispatch(portfolioActions.onClearPortfolioFilters());
  expect(filtersSelectors.selectFiltersCount(state(), { filterId })).toBe(0);

  dispatch(portfolioActions.onUpdatePortfolioViews([kitchen, garden], baseViewId()));
  await until(() => spaces().length === 2 && !spaces().includes(website));
  expect(spaces()).toEqual([garden, kitchen]);
  const { viewType, containerType, containerId } = portfolio;
  const areTilesSaved = async () => {
    const response = await anna.call(
      `GET viewSettings/${viewType}/${containerType}/${containerId}`,
    );
    const { linkedViewSettings: tiles } = response.response as {
      linkedViewSettings: readonly { containerId: string }[];
    };
    return tiles.map((tile) => tile.containerId).join() === [garden, kitchen].join();
  };
  await until(areTilesSaved);

  const { id = "" } =
    state().ViewSettingsModel.viewSettingsData.find((view) => view.containerId === garden) ?? {};
  await anna.call(`DELETE viewSettings/${id}`);
  dispatch(viewSettingsActions.onFetchViewSettings(viewType, containerType, containerId));
  await until(() => spaces().join() === kitchen);
  expect(client.alerts()).toEqual([]);
});
