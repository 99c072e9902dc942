import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { EmojiPicker } from "@/components/chat/emoji/EmojiPicker";
import { CopyIcon, TrashIcon } from "@/components/common/icons/icons";
import { DeleteConfirmationModalContent } from "@/components/common/overlay/DeleteConfirmationModal";
import { Modal } from "@/components/common/overlay/Modal";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { isIOS } from "@/platform/platformInfo";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { ConvertToCardIcon, DownloadIcon, SmileyIcon } from "./icons";
import { Option, OptionsSheet } from "./OptionsSheet";
import { useMessageOptions } from "./useMessageOptions";

interface MessageOptionsModalProps {
  /** Message that the user has long-pressed. If it is null, the modal is closed. */
  readonly messageId: string | null;
  readonly onClose: () => void;
}

/** Action sheet with the options for a chat message, such as "Copy message". */
export const MessageOptionsModal = ({ messageId, onClose }: MessageOptionsModalProps) => (
  <Modal isVisible={messageId !== null} onBackdropPress={onClose} style={styles.area}>
    {messageId !== null && <MessageOptions messageId={messageId} onClose={onClose} />}
  </Modal>
);

interface MessageOptionsProps {
  readonly messageId: string;
  readonly onClose: () => void;
}

function MessageOptions({ messageId, onClose }: MessageOptionsProps) {
  const { bottom } = useSafeAreaInsets();
  const [content, setContent] = useState<"options" | "emojis" | "deletion">("options");
  const { showsText, hasFile, isOwn, ...message } = useMessageOptions(messageId, onClose);
  // Keep the first options, even if the file is deleted while the modal is open.
  const [offered] = useState({ showsText, hasFile });

  if (content === "emojis") {
    return (
      <View style={[styles.emojis, { paddingBottom: bottom }]}>
        <EmojiPicker onChooseEmoji={message.addReaction} />
      </View>
    );
  }
  return (
    <View style={[styles.sheet, { paddingBottom: Math.max(minBottomPadding, bottom) }]}>
      {content === "deletion" ? (
        <DeleteConfirmationModalContent
          title={i18n.t("Delete message")}
          description={i18n.t(
            "Are you sure you want to delete this message? This cannot be undone.",
          )}
          onClose={onClose}
          onDelete={message.remove}
        />
      ) : (
        <OptionsSheet>
          {offered.showsText && (
            <>
              <Option text={i18n.t("Copy message")} icon={CopyIcon} onPress={message.copy} />
              <Option
                text={i18n.t("Convert message to card")}
                icon={ConvertToCardIcon}
                onPress={message.convertToCard}
              />
            </>
          )}
          {!isIOS && (
            <Option
              text={i18n.t("Add reaction")}
              icon={SmileyIcon}
              onPress={() => setContent("emojis")}
            />
          )}
          {offered.hasFile && (
            <Option text={i18n.t("Download file")} icon={DownloadIcon} onPress={message.download} />
          )}
          {isOwn && (
            <Option
              text={i18n.t("Delete this message")}
              icon={TrashIcon}
              isDestructive
              onPress={() => setContent("deletion")}
            />
          )}
        </OptionsSheet>
      )}
    </View>
  );
}

const minBottomPadding = 2 * metrics.gridCellSize;

const styles = StyleSheet.create({
  area: { justifyContent: "flex-end", margin: 0 },
  sheet: { flexShrink: 1 },
  emojis: {
    flexShrink: 1,
    height: 80 * metrics.gridCellSize,
    borderTopLeftRadius: metrics.largeBorderRadius,
    borderTopRightRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
});
