import { Button } from "react-native";
import type { DateWheelProps } from "@/platform/datePicker";

/** Date that the user picks in every date picker. */
const pickedDate = new Date(2027, 2, 5);

export const DateWheel = ({ onChangeDate }: DateWheelProps) => (
  <Button title="Turn the wheel" onPress={() => onChangeDate(pickedDate)} />
);

export const pickDate = () => Promise.resolve(pickedDate);
