import dayjs from "dayjs";
import type { DateWheelProps } from "./datePicker";

// A browser has one control for both phones. It gives an empty text while a date is half typed.

const parse = (text: string) => (text ? dayjs(text).toDate() : null);

export const DateWheel = ({ date, onChangeDate }: DateWheelProps) => (
  <input
    type="date"
    value={dayjs(date).format("YYYY-MM-DD")}
    onChange={({ currentTarget }) => {
      const picked = parse(currentTarget.value);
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
    input.onchange = input.onblur = () => {
      input.onblur = null; // It would lose the focus again as it goes.
      input.remove();
      resolve(parse(input.value));
    };
    document.body.append(input);
    input.focus();
    input.showPicker();
  });
