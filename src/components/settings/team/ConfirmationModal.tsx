import { StyleSheet, View } from "react-native";
import { Modal } from "@/components/common/overlay/Modal";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";

interface ConfirmationModalProps {
  readonly isVisible: boolean;
  readonly title: string;
  readonly description: string;
  /** Label of the red button. */
  readonly confirmText: string;
  readonly onConfirm: () => void;
  readonly onClose: () => void;
}

/** Asks for confirmation on iOS before an action that is hard to undo. */
export const ConfirmationModal = ({
  isVisible,
  title,
  description,
  confirmText,
  onConfirm,
  onClose,
}: ConfirmationModalProps) => (
  <Modal isVisible={isVisible} onBackdropPress={onClose} style={styles.area}>
    <View style={styles.card}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.description}>{description}</Text>
      <View style={styles.buttons}>
        <View style={[styles.button, styles.leftButton]}>
          <TextButton text={i18n.t("Cancel")} style={styles.buttonText} onPress={onClose} />
        </View>
        <View style={styles.button}>
          <TextButton
            text={confirmText}
            style={[styles.buttonText, styles.red]}
            onPress={onConfirm}
          />
        </View>
      </View>
    </View>
  </Modal>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  area: { alignItems: "center", margin: 0 },
  card: {
    width: 54 * gridCellSize,
    paddingTop: 7 * gridCellSize,
    borderRadius: 14,
    backgroundColor: colors.whiteTwoColor,
  },
  title: { color: colors.blackColor, fontSize: metrics.headingFontSize, textAlign: "center" },
  description: {
    marginTop: gridCellSize,
    marginBottom: 2 * gridCellSize,
    paddingHorizontal: 3 * gridCellSize,
    fontSize: metrics.normalFontSize,
    textAlign: "center",
  },
  // If the labels are too long for one row, the buttons are placed below each other.
  buttons: { flexDirection: "row", flexWrap: "wrap" },
  button: { flexGrow: 1, minWidth: "50%", borderTopWidth: 1, borderColor: colors.silverColor },
  leftButton: { borderRightWidth: 1 },
  buttonText: {
    paddingVertical: 3 * gridCellSize,
    color: colors.brightBlueColor,
    fontSize: metrics.largeFontSize,
    textAlign: "center",
  },
  red: { color: colors.brightRedColor },
});
