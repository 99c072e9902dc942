import { clientForFile } from "../../../../test/client";
import { until } from "../../../../test/until";
import { filtersActions } from "./actions";
import { SortOrder } from "./filterEnums";
import { makeFilterId } from "./filterIds";

const client = clientForFile();
const { state, dispatch } = client;
const board = makeFilterId("anna", "kanban", "space");
const tile = makeFilterId("anna", "portfolioSpaceTile", "space");

const stored = (filterId: string) =>
  new Promise<unknown>((resolve) => {
    client.container.localStorage.getItem(filterId, (_error, text) =>
      resolve(text && JSON.parse(text)),
    );
  });

beforeAll(() => client.signIn("anna"));

test("adds each change to the current filter, and saves the filter on the device", async () => {
  dispatch(filtersActions.onSetFilterBy(board, "status", "all"));
  dispatch(filtersActions.onSetFilterBy(board, "tags", ["a"]));
  dispatch(filtersActions.onSetFilterBy(board, "status", ""));
  dispatch(filtersActions.onSetSortBy(board, "name", SortOrder.ASC));
  dispatch(filtersActions.onSetSortBy(board, "date", SortOrder.DESC));
  dispatch(filtersActions.onSetGroupBy(board, "list"));
  const filter = {
    id: board,
    groupByField: "list",
    sortByField: { date: "desc" },
    filterByField: { tags: ["a"] },
  };
  expect(state().FiltersModel.filtersData.get(board)).toMatchObject({ groupByField: "list" });
  await until(async () => JSON.stringify(await stored(board)) === JSON.stringify(filter));

  dispatch(filtersActions.onClearFilters(board));
  const cleared = { id: board, groupByField: null, sortByField: null, filterByField: null };
  await until(async () => JSON.stringify(await stored(board)) === JSON.stringify(cleared));
});

test("does not save the filter of a portfolio tile on the device", async () => {
  dispatch(filtersActions.onSetFilterBy(tile, "status", "all"));
  expect(state().FiltersModel.filtersData.has(tile)).toBe(true);
  expect(await stored(tile)).toBeFalsy();
});
