import { fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { OverlayHost } from "./overlay/OverlayHost";
import { PickerField } from "./PickerField";

const items = [
  { label: "Ideas", value: "ideas" },
  { label: "Done", value: "done" },
];

function ListPicker() {
  const [list, setList] = useState<string | null>(null);
  return (
    <PickerField
      label="List"
      items={items}
      selectedValue={list}
      placeholder="New list"
      onSelect={setList}
    />
  );
}

const getPickerField = () => screen.getByRole("combobox", { name: "List" });
const openPicker = () => fireEvent.press(getPickerField());
const findPlaceholderOption = () => screen.queryByRole("radio", { name: "New list" });

test("lists the placeholder as an option until an item is selected", () => {
  jest.useFakeTimers();
  render(
    <OverlayHost>
      <ListPicker />
    </OverlayHost>,
  );
  expect(getPickerField()).toHaveAccessibilityValue({ text: "New list" });
  openPicker();
  expect(findPlaceholderOption()).toBeOnTheScreen();
  fireEvent.press(screen.getByRole("radio", { name: "Done" }));
  expect(getPickerField()).toHaveAccessibilityValue({ text: "Done" });
  openPicker();
  expect(screen.getByRole("radio", { name: "Done" })).toBeChecked();
  expect(findPlaceholderOption()).toBeNull();
});
