import { memo } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { DeleteButton } from "@/components/card/DeleteButton";
import { FileIcon } from "@/components/chat/attachments/FileIcon";
import { ImageThumbnailView } from "@/components/chat/attachments/ImageThumbnailView";
import { FormattedTime } from "@/components/common/dates/FormattedTime";
import { useDateDependentValue } from "@/components/common/dates/useDateDependentValue";
import { UserName } from "@/components/common/people/UserName";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { isToday } from "@/i18n/dateUtils";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { isImage } from "@/models/chat/files/contentTypes";
import { filesSelectors } from "@/models/chat/files/selectors";
import { modalsActions, ModalType } from "@/store/modals/actions";
import { useDispatch, useSelector } from "@/store/views";

interface AttachmentItemProps {
  readonly fileId: string;
  readonly onShowOptions: (fileId: string) => void;
  readonly onDelete: (fileId: string) => void;
}

/** File attached to a card. A press opens an image, or the options for any other file. */
export const AttachmentItem = memo(function AttachmentItem({
  fileId,
  onShowOptions,
  onDelete,
}: AttachmentItemProps) {
  const dispatch = useDispatch();
  const file = useSelector((state) => filesSelectors.selectFile(state, { fileId }));
  const isOwn = useSelector(usersSelectors.selectCurrentUserId) === file?.userId;
  const isPicture = isImage(file?.contentType);
  const showPicture = () =>
    dispatch(modalsActions.onOpenModal(ModalType.MOBILE_IMAGE_VIEW_MODAL, { fileUrl: file?.url }));
  const showOptions = () => onShowOptions(fileId);
  return (
    <View style={styles.row}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={isPicture ? showPicture : showOptions}
        onLongPress={showOptions}
        style={styles.file}
      >
        {isPicture ? (
          <ImageThumbnailView fileId={fileId} onLongPress={showOptions} />
        ) : (
          <FileIcon color={colors.blueGreyColor} style={styles.fileIcon} />
        )}
        <Text style={styles.name}>{file?.name}</Text>
        <Text style={styles.origin}>
          {i18n.t("Added ")}
          {file?.timestamp !== undefined && <UploadTime timestamp={file.timestamp} />}
          {i18n.t("by ")}
          <UserName userId={file?.userId} />
        </Text>
      </TouchableOpacity>
      {isOwn && (
        <View style={styles.deletion}>
          <DeleteButton
            label={`${i18n.t("Delete this attachment")}: ${file?.name}`}
            onPress={() => onDelete(fileId)}
          />
        </View>
      )}
    </View>
  );
});

const UploadTime = ({ timestamp }: { readonly timestamp: number }) => (
  <>
    <FormattedTime
      timestamp={timestamp}
      format={useDateDependentValue(() => (isToday(timestamp) ? "HH:mm" : "MMM D, YYYY"))}
    />{" "}
  </>
);

const { gridCellSize, smallFontSize } = metrics;

const styles = StyleSheet.create({
  row: { flexDirection: "row", marginBottom: 4 * gridCellSize },
  file: { flex: 1, gap: gridCellSize },
  // Centre the button beside the image: the two lines of text below the image are 45 points high.
  deletion: { justifyContent: "center", paddingBottom: 9 * gridCellSize },
  fileIcon: { width: 85, height: 100 },
  name: { color: colors.darkTwoColor },
  origin: { color: colors.blueGreyColor, fontSize: smallFontSize },
});
