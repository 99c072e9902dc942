import { StyleSheet, TouchableOpacity } from "react-native";
import { TrashIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";

interface DeleteButtonProps {
  /** Text for screen readers. It contains the name of the item that the button deletes. */
  readonly label: string;
  readonly onPress: () => void;
}

/** Button with a trash icon at the end of a row. */
export const DeleteButton = ({ label, onPress }: DeleteButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-label={label}
    onPress={() => onPress()}
    style={styles.button}
  >
    <TrashIcon color={colors.cloudyBlueColor} style={styles.icon} />
  </TouchableOpacity>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  button: {
    width: minTouchHeight,
    height: minTouchHeight,
    alignItems: "center",
    justifyContent: "center",
    // Align the icon, and not the wider touch area, with the content of the other sections.
    marginRight: -2 * gridCellSize,
  },
  icon: { width: 5 * gridCellSize, height: 5 * gridCellSize },
});
