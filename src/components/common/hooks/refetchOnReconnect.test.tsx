import { act, render } from "@testing-library/react-native";
import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter } from "@/client/serviceContainer";
import { withImmediateViewUpdate } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { appReducer } from "@/store/app/reducer";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";
import { withRefetchOnReconnect } from "./refetchOnReconnect";

test("fetches a screen's data again after a reconnect, as soon as the user is active", () => {
  const fetched: unknown[] = [];
  const Screen = withRefetchOnReconnect({
    action: (cardId: string, filterId: string | null, limit: number) => {
      fetched.push([cardId, filterId, limit]);
      return { type: "fetch" };
    },
    paramsToInject: [{ key: "cardId" }, { key: "filterId" }, { key: "limit", defaultValue: 20 }],
  })((_props: { cardId: string }) => null);
  const store = createStore({ App: appReducer } as never, function* () {});
  const draw = (cardId: string) => (
    <StoreProvider store={store}>
      <Screen cardId={cardId} />
    </StoreProvider>
  );
  const reconnect = () => act(() => void AppEventEmitter.emit(AppEventType.APP_RECONNECTED));
  const setIsIdle = withImmediateViewUpdate(appActions.onSetIsUserIdle);

  const view = render(draw("c1"));
  view.rerender(draw("c2"));
  reconnect();
  expect(fetched.splice(0)).toEqual([["c2", undefined, 20]]);

  act(() => void store.dispatch(setIsIdle(true)));
  reconnect();
  reconnect();
  expect(fetched).toEqual([]);
  act(() => void store.dispatch(setIsIdle(false)));
  expect(fetched.splice(0)).toEqual([["c2", undefined, 20]]);

  view.unmount();
  reconnect();
  expect(fetched).toEqual([]);
});
