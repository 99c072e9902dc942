import { localStorage } from "@/client/serviceContainer";
import { createStore } from "@/store/createStore";
import { getFilterContainerId, getFilterContainerType, makeFilterId } from "./filterIds";
import { filtersReducer } from "./reducer";
import { filtersSelectors } from "./selectors";
import { loadFilter } from "./workflows";

test.each([
  ["filter::kanban::space::me", makeFilterId("me", "kanban", "space"), "kanban", "space"],
  ["filter::myTasks::me", makeFilterId("me", "myTasks"), "myTasks", undefined],
])("creates and parses the filter id %s", (id, made, kind, containerId) => {
  expect(made).toBe(id);
  expect([getFilterContainerType(id), getFilterContainerId(id)]).toEqual([kind, containerId]);
});

test.each([
  [
    "its grouping",
    '{"id":"f","groupByField":"g","sortByField":{"name":"asc"},"filterByField":{"tags":["a"],"dueDate":[]}}',
    {
      id: "f",
      groupByField: null,
      sortByField: { name: "asc" },
      filterByField: { tags: ["a"], dueDate: [] },
    },
    1,
  ],
  ["invalid JSON", '{"id":', undefined, 0],
])("loading a stored filter ignores %s", async (_name, stored, filter, count) => {
  await new Promise((done) => localStorage.setItem("f", stored, done));
  const finished = new Promise<ReturnType<typeof createStore>>((resolve) => {
    const store = createStore({ FiltersModel: filtersReducer } as never, function* () {
      yield* loadFilter({ payload: { filterId: "f" } });
      resolve(store);
    });
  });
  const state = (await finished).getState();
  expect(state.FiltersModel.filtersData.toJS()["f"]).toEqual(filter);
  expect(filtersSelectors.selectFiltersCount(state, { filterId: "f" })).toBe(count);
});
