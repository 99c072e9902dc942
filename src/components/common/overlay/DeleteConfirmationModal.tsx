import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { Modal } from "./Modal";

interface DeleteConfirmationModalContentProps {
  readonly title: string;
  readonly description: string;
  readonly cancelButtonText?: string;
  readonly deleteButtonText?: string;
  readonly onClose: () => void;
  readonly onDelete: () => void;
}

interface DeleteConfirmationModalProps extends DeleteConfirmationModalContentProps {
  readonly isVisible: boolean;
}

export const DeleteConfirmationModal = ({
  isVisible,
  ...content
}: DeleteConfirmationModalProps) => (
  <Modal isVisible={isVisible} onBackdropPress={content.onClose} style={styles.modal}>
    <DeleteConfirmationModalContent {...content} />
  </Modal>
);

/** Only the content of the confirmation, for use in a modal that is already open. */
export const DeleteConfirmationModalContent = ({
  title,
  description,
  cancelButtonText = i18n.t("CANCEL"),
  deleteButtonText = i18n.t("DELETE"),
  onClose,
  onDelete,
}: DeleteConfirmationModalContentProps) => (
  <ScrollView alwaysBounceVertical={false} style={styles.panel}>
    <View style={styles.question}>
      <Text accessibilityRole="header" style={[styles.text, styles.title]}>
        {title}
      </Text>
      <Text style={styles.text}>{description}</Text>
    </View>
    <View style={styles.buttons}>
      <TextButton text={cancelButtonText} style={styles.button} onPress={onClose} />
      <TextButton
        text={deleteButtonText}
        style={[styles.button, styles.deleteButton]}
        onPress={onDelete}
      />
    </View>
  </ScrollView>
);

const { boldFontWeight, defaultBorderRadius, gridCellSize, headingFontSize, normalFontSize } =
  metrics;
const space = 2 * gridCellSize;

const styles = StyleSheet.create({
  modal: { margin: 0 },
  panel: {
    flexGrow: 0,
    marginHorizontal: space,
    borderRadius: defaultBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  question: { padding: space },
  text: { marginBottom: space, fontSize: normalFontSize },
  title: { fontSize: headingFontSize, fontWeight: boldFontWeight },
  buttons: {
    minHeight: 50,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    alignContent: "center",
    justifyContent: "flex-end",
    paddingHorizontal: space,
    borderTopWidth: 1,
    borderTopColor: colors.silverColor,
    borderBottomLeftRadius: defaultBorderRadius,
    borderBottomRightRadius: defaultBorderRadius,
    backgroundColor: colors.lightGreyColor,
  },
  button: { padding: space, fontSize: normalFontSize, color: colors.blueGreyColor },
  deleteButton: { color: colors.coralPinkTwoColor },
});
