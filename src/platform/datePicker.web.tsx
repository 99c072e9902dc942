import dayjs from "dayjs";
import type { DateWheelProps } from "./datePicker";

// In browsers, the iOS and the Android variant are the same. While the user types a date, the
// field's value is empty or has a year such as 0002. Ignore such values, and don't write them back.

const parseInputDate = (text: string) => (/^[1-9]/.test(text) ? dayjs(text).toDate() : null);

export const DateWheel = ({ date, onChangeDate }: DateWheelProps) => (
  <input
    type="date"
    defaultValue={dayjs(date).format("YYYY-MM-DD")}
    onChange={({ currentTarget }) => {
      const picked = parseInputDate(currentTarget.value);
      if (picked) onChangeDate(picked);
    }}
    style={{ padding: 10, border: 0, font: "16px system-ui" }}
  />
);

export const pickDate = () =>
  new Promise<Date | null>((resolve) => {
    const input = document.createElement("input");
    input.type = "date";
    input.style.cssText = "position: fixed; top: 50%; left: 50%; translate: -50%";
    const finish = () => {
      input.onblur = null; // removing the field would call this handler again
      input.remove();
      resolve(parseInputDate(input.value));
    };
    input.onchange = () => parseInputDate(input.value) && finish();
    input.onblur = finish;
    // Use `keyup`: while the browser's calendar is open, Escape causes no `keydown` event.
    input.onkeyup = ({ key }) => key === "Escape" && finish();
    document.body.append(input);
    input.focus();
    input.showPicker();
  });
