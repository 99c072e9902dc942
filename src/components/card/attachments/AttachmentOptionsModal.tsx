import { StyleSheet } from "react-native";
import { DownloadIcon } from "@/components/chat/options/icons";
import { Option, OptionsSheet } from "@/components/chat/options/OptionsSheet";
import { useFileDownload } from "@/components/common/attachments/fileDownload";
import { TrashIcon } from "@/components/common/icons/icons";
import { Modal } from "@/components/common/overlay/Modal";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { filesSelectors } from "@/models/chat/files/selectors";
import { useSelector } from "@/store/views";

interface AttachmentOptionsModalProps {
  /** ID of the pressed file, or null while the modal is closed. */
  readonly attachmentId: string | null;
  readonly onClose: () => void;
  readonly onShowDeleteConfirmationModal: () => void;
}

/** Options for a file attached to a card. Only the user who uploaded the file can delete it. */
export function AttachmentOptionsModal({
  attachmentId,
  onClose,
  onShowDeleteConfirmationModal,
}: AttachmentOptionsModalProps) {
  const { onDownloadFile } = useFileDownload();
  const file = useSelector((state) =>
    filesSelectors.selectFile(state, { fileId: attachmentId ?? "" }),
  );
  const currentUserId = useSelector(usersSelectors.selectCurrentUserId);
  return (
    <Modal isVisible={attachmentId !== null} onBackdropPress={onClose} style={styles.area}>
      <OptionsSheet>
        <Option
          text={i18n.t("Download file")}
          icon={DownloadIcon}
          onPress={() => {
            onClose();
            onDownloadFile(file?.name ?? "", file?.url ?? "");
          }}
        />
        {file?.userId === currentUserId && (
          <Option
            text={i18n.t("Delete this attachment")}
            icon={TrashIcon}
            isDestructive
            onPress={onShowDeleteConfirmationModal}
          />
        )}
      </OptionsSheet>
    </Modal>
  );
}

const styles = StyleSheet.create({ area: { margin: 0 } });
