import dayjs from "dayjs";
import type { DateWheelProps } from "./datePicker";

// A browser has one control for both phones. While a date is half typed, it gives an empty text, or
// a year such as 0002, which must neither be taken for a date nor be put back into the control.

const parse = (text: string) => (/^[1-9]/.test(text) ? dayjs(text).toDate() : null);

export const DateWheel = ({ date, onChangeDate }: DateWheelProps) => (
  <input
    type="date"
    defaultValue={dayjs(date).format("YYYY-MM-DD")}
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
    const finish = () => {
      input.onblur = null; // It would lose the focus again as it goes.
      input.remove();
      resolve(parse(input.value));
    };
    input.onchange = () => parse(input.value) && finish();
    input.onblur = finish;
    // As the key goes down, it closes the browser's calendar alone.
    input.onkeyup = ({ key }) => key === "Escape" && finish();
    document.body.append(input);
    input.focus();
    input.showPicker();
  });
