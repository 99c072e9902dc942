import { useState } from "react";
import { DeleteConfirmationModal } from "@/components/common/overlay/DeleteConfirmationModal";
import { i18n } from "@/i18n/i18nSetup";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector } from "@/store/views";
import { AttachmentItem } from "./AttachmentItem";
import { AttachmentOptionsModal } from "./AttachmentOptionsModal";

interface AttachmentsListProps {
  readonly taskId: string;
}

/** Lists the files of a card, newest first. Also contains the modals for the selected file. */
export function AttachmentsList({ taskId }: AttachmentsListProps) {
  const dispatch = useDispatch();
  const fileIds = useSelector((state) =>
    tasksSelectors.selectSortedTaskAttachmentsIds(state, { taskId }),
  );
  const [fileIdWithOptions, setFileIdWithOptions] = useState<string | null>(null);
  const [fileIdToDelete, setFileIdToDelete] = useState<string | null>(null);
  return (
    <>
      {fileIds.map((fileId) => (
        <AttachmentItem
          key={fileId}
          fileId={fileId}
          onShowOptions={setFileIdWithOptions}
          onDelete={setFileIdToDelete}
        />
      ))}
      <AttachmentOptionsModal
        attachmentId={fileIdWithOptions}
        onClose={() => setFileIdWithOptions(null)}
        onShowDeleteConfirmationModal={() => {
          setFileIdWithOptions(null);
          setFileIdToDelete(fileIdWithOptions);
        }}
      />
      <DeleteConfirmationModal
        isVisible={fileIdToDelete !== null}
        title={i18n.t("Delete attachment")}
        description={i18n.t(
          "Are you sure you want to delete this attachment? This cannot be undone.",
        )}
        onClose={() => setFileIdToDelete(null)}
        onDelete={() => {
          if (fileIdToDelete) dispatch(tasksActions.onDeleteTaskAttachment(fileIdToDelete, taskId));
          setFileIdToDelete(null);
        }}
      />
    </>
  );
}
