import { clientForTestFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { filtersActions } from "./actions";
import { SortOrder } from "./filterEnums";
import { makeFilterId } from "./filterIds";

const client = clientForTestFile();
const { state, dispatch } = client;
const boardFilterId = makeFilterId("anna", "kanban", "space");
const tileFilterId = makeFilterId("anna", "portfolioSpaceTile", "space");

const readStoredFilter = (filterId: string) =>
  new Promise<unknown>((resolve) => {
    client.container.localStorage.getItem(filterId, (_error, text) =>
      resolve(text && JSON.parse(text)),
    );
  });

beforeAll(() => client.signIn("anna"));

test("adds each change to the current filter, and saves the filter on the device", async () => {
  dispatch(filtersActions.onSetFilterBy(boardFilterId, "status", "all"));
  dispatch(filtersActions.onSetFilterBy(boardFilterId, "tags", ["a"]));
  dispatch(filtersActions.onSetFilterBy(boardFilterId, "status", ""));
  dispatch(filtersActions.onSetSortBy(boardFilterId, "name", SortOrder.ASC));
  dispatch(filtersActions.onSetSortBy(boardFilterId, "date", SortOrder.DESC));
  dispatch(filtersActions.onSetGroupBy(boardFilterId, "list"));
  const filter = {
    id: boardFilterId,
    groupByField: "list",
    sortByField: { date: "desc" },
    filterByField: { tags: ["a"] },
  };
  expect(state().FiltersModel.filtersData.get(boardFilterId)).toMatchObject({
    groupByField: "list",
  });
  await until(
    async () => JSON.stringify(await readStoredFilter(boardFilterId)) === JSON.stringify(filter),
  );

  dispatch(filtersActions.onClearFilters(boardFilterId));
  const cleared = { id: boardFilterId, groupByField: null, sortByField: null, filterByField: null };
  await until(
    async () => JSON.stringify(await readStoredFilter(boardFilterId)) === JSON.stringify(cleared),
  );
});

test("does not save the filter of a portfolio tile on the device", async () => {
  dispatch(filtersActions.onSetFilterBy(tileFilterId, "status", "all"));
  expect(state().FiltersModel.filtersData.has(tileFilterId)).toBe(true);
  expect(await readStoredFilter(tileFilterId)).toBeFalsy();
});
