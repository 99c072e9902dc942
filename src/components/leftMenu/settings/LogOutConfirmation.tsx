import { StyleSheet, View } from "react-native";
import { Modal } from "@/components/common/overlay/Modal";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface LogOutConfirmationProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
  readonly onLogOut: () => void;
}

export const LogOutConfirmation = ({ isVisible, onClose, onLogOut }: LogOutConfirmationProps) => (
  <Modal isVisible={isVisible} onBackdropPress={onClose}>
    <View style={styles.card}>
      <Text style={styles.question}>
        It looks like your file is still uploading. If you close the app, your changes will be lost.
        Are you sure you want to log out?
      </Text>
      <View style={styles.buttons}>
        <TextButton text="Cancel" style={styles.button} onPress={onClose} />
        <TextButton text="Log out" style={[styles.button, styles.logOut]} onPress={onLogOut} />
      </View>
    </View>
  </Modal>
);

const { gridCellSize, normalFontSize } = metrics;

const styles = StyleSheet.create({
  card: {
    padding: 4 * gridCellSize,
    paddingBottom: 2 * gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  question: { color: colors.darkTwoColor, fontSize: normalFontSize },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    marginTop: 2 * gridCellSize,
  },
  button: {
    minWidth: 18 * gridCellSize,
    paddingVertical: 2 * gridCellSize,
    color: colors.blueGreyColor,
    fontSize: normalFontSize,
    textAlign: "center",
  },
  logOut: { color: colors.coralPinkTwoColor, fontWeight: metrics.boldFontWeight },
});
