import { fireEvent, render, screen } from "@testing-library/react-native";
import { EmojiPicker } from "./EmojiPicker";

test("searches the emojis of all categories, even if one category is selected", () => {
  const onChooseEmoji = jest.fn();
  render(<EmojiPicker onChooseEmoji={onChooseEmoji} />);
  fireEvent.changeText(screen.getByLabelText("Search"), "watermel");
  fireEvent.press(screen.getByRole("tab", { name: "Flags" }));
  fireEvent.press(screen.getByRole("button", { name: "watermelon" }));
  expect(onChooseEmoji).toHaveBeenCalledWith(":watermelon:");
});
