import { StyleSheet, TouchableOpacity } from "react-native";
import { TrashIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { touchHeight } from "@/components/common/touch";

interface DeleteButtonProps {
  /** Also says what is deleted, for screen readers. */
  readonly label: string;
  readonly onPress: () => void;
}

/** A bin at the end of a row. */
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
    width: touchHeight,
    height: touchHeight,
    alignItems: "center",
    justifyContent: "center",
    // The icon ends where the other sections do.
    marginRight: -2 * gridCellSize,
  },
  icon: { width: 5 * gridCellSize, height: 5 * gridCellSize },
});
