import { StyleSheet, View } from "react-native";
import type { SwitchIndicatorProps } from "./switchIndicator";

export const SwitchIndicator = ({
  isOn,
  isDisabled,
  thumbColor,
  trackColor,
}: SwitchIndicatorProps) => (
  <View style={[styles.track, { backgroundColor: trackColor }, isDisabled && styles.disabled]}>
    <View style={[styles.thumb, { backgroundColor: thumbColor }, isOn && styles.on]} />
  </View>
);

const styles = StyleSheet.create({
  track: { width: 51, height: 31, padding: 2, borderRadius: 16 },
  thumb: { width: 27, height: 27, borderRadius: 14, boxShadow: "0 1px 3px rgba(0, 0, 0, 0.3)" },
  on: { marginLeft: 20 },
  disabled: { opacity: 0.5 },
});
