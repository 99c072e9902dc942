import { Button } from "react-native";
import type { DateWheelProps } from "@/platform/datePicker";

/** What is picked wherever a press asks for a day. */
const pickedDay = new Date(2027, 2, 5);

export const DateWheel = ({ onChangeDate }: DateWheelProps) => (
  <Button title="Turn the wheel" onPress={() => onChangeDate(pickedDay)} />
);

export const pickDate = () => Promise.resolve(pickedDay);
