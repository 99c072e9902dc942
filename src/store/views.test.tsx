import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useReducer } from "react";
import { Pressable, Text } from "react-native";
import { appActions } from "./app/actions";
import { appReducer } from "./app/reducer";
import { appSelectors } from "./app/selectors";
import { createStore } from "./createStore";
import { PauseWhileHidden, StoreProvider, useSelector, useSelectorEvenIfHidden } from "./views";

const Card = ({ name }: { name: string }) => {
  const id = useSelector(appSelectors.selectOpenedCardDetailsModalId);
  return <Text>{`${name} ${id}`}</Text>;
};

/** Re-renders on each tap, although the store has not changed. */
const RerenderButton = () => {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return (
    <Pressable accessibilityLabel="redraw" onPress={redraw}>
      <Card name="redrawn" />
    </Pressable>
  );
};

const OpenCardButton = () => {
  const [isOpen, open] = useReducer(() => true, false);
  return (
    <Pressable accessibilityLabel="open" onPress={open}>
      {isOpen && <Card name="opened" />}
    </Pressable>
  );
};

const getTexts = () => screen.getAllByText(/./).map(({ props }) => String(props["children"]));

test("shows the same state in all views when one of them re-renders or mounts", async () => {
  jest.useFakeTimers({ doNotFake: ["queueMicrotask"] });
  const store = createStore({ App: appReducer } as never, function* () {});
  render(
    <StoreProvider store={store}>
      <Card name="still" />
      <RerenderButton />
      <OpenCardButton />
    </StoreProvider>,
  );
  store.dispatch(appActions.onSetOpenedCardDetailsModalId("c1"));
  fireEvent.press(screen.getByLabelText("redraw"));
  expect(getTexts()).toEqual(["still null", "redrawn null"]);
  act(() => jest.advanceTimersByTime(100));
  expect(getTexts()).toEqual(["still c1", "redrawn c1"]);

  store.dispatch(appActions.onSetOpenedCardDetailsModalId("c2"));
  await act(async () => fireEvent.press(screen.getByLabelText("open")));
  expect(getTexts()).toEqual(["still c2", "redrawn c2", "opened c2"]);
});

test("does not update hidden views until they become visible", () => {
  jest.useFakeTimers({ doNotFake: ["queueMicrotask"] });
  const store = createStore({ App: appReducer } as never, function* () {});
  const reads: string[] = [];
  const Reader = ({ name, useRead }: { name: string; useRead: typeof useSelector }) => {
    const id = useRead((state) => {
      reads.push(name);
      return appSelectors.selectOpenedCardDetailsModalId(state);
    });
    return <Text>{`${name} ${id}`}</Text>;
  };
  const createViews = (isHidden: boolean) => (
    <StoreProvider store={store}>
      <PauseWhileHidden isHidden={isHidden}>
        <Reader name="resting" useRead={useSelector} />
        <Reader name="wakeful" useRead={useSelectorEvenIfHidden} />
      </PauseWhileHidden>
    </StoreProvider>
  );
  const open = (id: string) => store.dispatch(appActions.onSetOpenedCardDetailsModalId(id));
  const settle = () => act(() => jest.advanceTimersByTime(100));

  render(createViews(true));
  reads.length = 0;
  open("c1");
  settle();
  expect(getTexts()).toEqual(["resting null", "wakeful c1"]);
  expect(reads).not.toContain("resting");

  open("c2");
  screen.rerender(createViews(false));
  expect(getTexts()).toEqual(["resting c2", "wakeful c2"]);
  reads.length = 0;
  open("c2"); // changes nothing
  settle();
  expect(reads).toEqual([]);
  open("c3");
  settle();
  expect(getTexts()).toEqual(["resting c3", "wakeful c3"]);
});
