/*
 * Checks the browser-like history of `routerReducer` by running a list of actions through it.
 */
import { appActions } from "@/store/app/actions";
import { routerActions } from "./routerActions";
import { routerReducer } from "./routerReducer";

test("removes later routes when the user goes back and then opens another route", () => {
  const visit = (id: string) => routerActions.onPushRouteToHistoryStack("acme", { id });
  const show = routerActions.onSetActiveRouteId;
  // The first visit opens nothing by itself, so "a" is shown explicitly. Later visits open their
  // route. Going back to "b" leaves "c" ahead, and visiting "d" then drops it.
  const actions = [visit("a"), show("a"), visit("b"), visit("c"), show("b"), visit("d")];
  const state = actions.reduce(routerReducer, undefined);
  const { activeRouteId, appHistoryStack } = routerReducer(state, appActions.onCleanModels());
  expect([state?.activeRouteId, activeRouteId]).toEqual(["d", null]);
  expect(appHistoryStack.get("acme")?.map(({ id }) => id)).toEqual(["a", "b", "d"]);
});
