import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { DateWheel, pickDate } from "@/platform/datePicker";
import { isIOS } from "@/platform/platformInfo";
import { Modal } from "./overlay/Modal";
import { colors } from "./tokens/colors";
import { metrics } from "./tokens/metrics";

interface DatePickerProps {
  readonly isOpen: boolean;
  /** Date that the wheels on iOS show at first, or null for today. Android starts with today. */
  readonly date: Date | null;
  /** Called with the new date each time a wheel stops on iOS, and once on Android. */
  readonly onChangeDate: (date: Date) => void;
  readonly onClose: () => void;
}

/** Lets the user select a day: with wheels in a modal on iOS, in the system's dialog on Android. */
export const DatePicker = isIOS ? DateWheelModal : AndroidDateDialog;

function DateWheelModal({ isOpen, onClose, ...wheel }: DatePickerProps) {
  return (
    <Modal isVisible={isOpen} onBackdropPress={onClose}>
      <DateWheelPanel {...wheel} />
    </Modal>
  );
}

function DateWheelPanel({ date, onChangeDate }: Pick<DatePickerProps, "date" | "onChangeDate">) {
  // A new date would stop all wheels that are still turning. So always pass the first date.
  const [firstDate] = useState(() => date ?? new Date());
  return (
    <View style={styles.box}>
      <DateWheel date={firstDate} onChangeDate={onChangeDate} />
    </View>
  );
}

function AndroidDateDialog({ isOpen, onChangeDate, onClose }: DatePickerProps) {
  const end = useEffectEvent((picked: Date | null) => {
    if (picked) {
      onChangeDate(new Date(picked.getFullYear(), picked.getMonth(), picked.getDate()));
    }
    onClose();
  });
  useEffect(() => {
    if (isOpen) void pickDate().then((picked) => end(picked));
  }, [isOpen]);
  return null;
}

const styles = StyleSheet.create({
  box: {
    alignItems: "center",
    padding: 2 * metrics.gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
});
