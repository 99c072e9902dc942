import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { TextInput } from "react-native";
import { domainReducers } from "@/rootReducer";
import { onSignOutSuccess } from "@/store/app/actions";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";
import { renderWithState } from "../../../../test/renderWithState";
import { appStartedActions } from "../../../../test/startActions";
import { MessageComposer } from "./MessageComposer";

test("inserts and highlights the mention that the user chooses", async () => {
  // The mock of the text field has no such method.
  const setSelection = jest.fn();
  Object.assign(TextInput.prototype, { setSelection });
  renderWithState(<MessageComposer objectId="website" />, appStartedActions);
  const field = screen.getByLabelText("Message");
  for (const text of ["Hi ", "Hi @", "Hi @h"]) fireEvent.changeText(field, text);
  fireEvent.press(screen.getByRole("menuitem", { name: "@here" }));
  expect(field).toHaveTextContent("Hi @here ");
  expect(setSelection).not.toHaveBeenCalled(); // on Android, the cursor would move before the name is inserted
  await waitFor(() => expect(setSelection).toHaveBeenCalledWith(9, 9));
  expect(screen.getByText("@here")).toHaveStyle({ fontWeight: "bold" });
  expect(screen.queryByRole("menuitem")).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
  expect(field).toHaveTextContent("");
});

test("keeps the unsent text of a chat until the user sends it or signs out", () => {
  const store = createStore(domainReducers, function* () {});
  const chatOf = (id: string) => (
    <StoreProvider store={store}>
      <MessageComposer key={id} objectId={id} />
    </StoreProvider>
  );
  const { rerender } = render(chatOf("website"));
  const field = () => screen.getByLabelText("Message");
  const comeBack = () => {
    rerender(chatOf("garden"));
    expect(field()).toHaveTextContent("");
    rerender(chatOf("website"));
  };
  const text = "1 < 2 & <!here>";

  fireEvent.changeText(field(), text);
  comeBack();
  expect(field()).toHaveTextContent(text);
  // As after a start without a network, the space of the chat is not loaded yet.
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
  expect(field()).toHaveTextContent(text);
  act(() => appStartedActions.forEach(store.dispatch));
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
  comeBack();
  expect(field()).toHaveTextContent("");

  fireEvent.changeText(field(), text);
  store.dispatch(onSignOutSuccess());
  comeBack();
  expect(field()).toHaveTextContent("");
});
