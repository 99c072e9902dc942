import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { DateWheel, pickDate } from "@/platform/datePicker";
import { isIPhone } from "@/platform/platformInfo";
import { Modal } from "./overlay/Modal";
import { colors } from "./tokens/colors";
import { metrics } from "./tokens/metrics";

interface DatePickerProps {
  readonly isOpen: boolean;
  /** Where an iPhone's wheels stand at first; today, if there is none. */
  readonly date: Date | null;
  /** Comes with each turn of an iPhone's wheel, and once from Android's dialog: the day's beginning. */
  readonly onChangeDate: (date: Date) => void;
  readonly onClose: () => void;
}

/** Lets a person pick a day in the phone's own way. Never closes itself. */
export const DatePicker = isIPhone ? WheelModal : DateDialog;

function WheelModal({ isOpen, onClose, ...wheel }: DatePickerProps) {
  return (
    <Modal isVisible={isOpen} onBackdropPress={onClose}>
      <Wheel {...wheel} />
    </Modal>
  );
}

function Wheel({ date, onChangeDate }: Pick<DatePickerProps, "date" | "onChangeDate">) {
  // Each wheel tells of the day as it stops. Given that back, it would stop another that still turns.
  const [firstDate] = useState(() => date ?? new Date());
  return (
    <View style={styles.box}>
      <DateWheel date={firstDate} onChangeDate={onChangeDate} />
    </View>
  );
}

function DateDialog({ isOpen, onChangeDate, onClose }: DatePickerProps) {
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
