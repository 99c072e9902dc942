import { fireEvent, screen } from "@testing-library/react-native";
import { TextInput } from "react-native";
import { renderWithState } from "../../../../test/renderWithState";
import { MessageComposer } from "./MessageComposer";

test("a chosen name is set off from the text, and the field is empty once that is sent", () => {
  // The library's own stand-in lacks it.
  const setSelection = jest.fn();
  Object.assign(TextInput.prototype, { setSelection });
  renderWithState(<MessageComposer objectId="website" />);
  const field = screen.getByLabelText("Message");
  for (const text of ["Hi ", "Hi @", "Hi @h"]) fireEvent.changeText(field, text);
  fireEvent.press(screen.getByRole("menuitem", { name: "@here" }));
  expect(field).toHaveTextContent("Hi @here ");
  expect(setSelection).toHaveBeenCalledWith(9, 9);
  expect(screen.getByText("@here")).toHaveStyle({ fontWeight: "bold" });
  expect(screen.queryByRole("menuitem")).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: "Send" }));
  expect(field).toHaveTextContent("");
});
