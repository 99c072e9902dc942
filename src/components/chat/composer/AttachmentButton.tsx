import { Pressable, StyleSheet } from "react-native";
import { FilePicker } from "@/components/common/attachments/FilePicker";
import { PaperclipIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { messagesActions } from "@/models/chat/messages/actions";
import { useDispatch } from "@/store/views";

interface AttachmentButtonProps {
  /** ID of the space, conversation or card to whose chat each file is sent as a new message. */
  readonly objectId: string;
}

export function AttachmentButton({ objectId }: AttachmentButtonProps) {
  const dispatch = useDispatch();
  return (
    <FilePicker
      onUploadFiles={(files) =>
        dispatch(messagesActions.onCreateMessagesWithFiles(files, objectId))
      }
    >
      {(openFilePicker) => (
        <Pressable
          accessibilityRole="button"
          aria-label={i18n.t("Attach files")}
          onPress={openFilePicker}
          style={styles.button}
        >
          <PaperclipIcon color={colors.cloudyBlueColor} style={styles.icon} />
        </Pressable>
      )}
    </FilePicker>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  button: {
    alignSelf: "flex-end",
    height: 10 * gridCellSize,
    width: 10 * gridCellSize,
    alignItems: "center",
    justifyContent: "center",
  },
  icon: { width: 5 * gridCellSize, height: 5 * gridCellSize },
});
