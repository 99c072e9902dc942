import { fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { DateWheel } from "@/platform/datePicker";
import { DatePicker } from "./DatePicker";
import { OverlayHost } from "./overlay/OverlayHost";

function TestDatePicker() {
  const [date, setDate] = useState<Date | null>(null);
  return <DatePicker isOpen date={date} onChangeDate={setDate} onClose={() => {}} />;
}

test("when one wheel of the date picker stops, the others keep turning", () => {
  render(
    <OverlayHost>
      <TestDatePicker />
    </OverlayHost>,
  );
  // If the `date` prop changed, all wheels would jump to the new date, even those still turning.
  const givenDate = () => screen.UNSAFE_getByType(DateWheel).props.date;
  const date = givenDate();
  fireEvent.press(screen.getByRole("button", { name: "Turn the wheel" }));
  expect(givenDate()).toBe(date);
});
