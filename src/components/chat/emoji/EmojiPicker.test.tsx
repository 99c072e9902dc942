import { fireEvent, render, screen } from "@testing-library/react-native";
import { EmojiPicker } from "./EmojiPicker";

test("finds emojis in all categories, and returns the code of the pressed emoji", () => {
  const onChooseEmoji = jest.fn();
  render(<EmojiPicker onChooseEmoji={onChooseEmoji} />);
  fireEvent.changeText(screen.getByLabelText("Search"), "watermel");
  fireEvent.press(screen.getByRole("tab", { name: "Flags" }));
  fireEvent.press(screen.getByRole("button", { name: "watermelon" }));
  expect(onChooseEmoji).toHaveBeenCalledWith(":watermelon:");
});
