import { StyleSheet, TouchableOpacity } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { isImage } from "@/models/chat/files/contentTypes";
import { filesSelectors } from "@/models/chat/files/selectors";
import { useSelector } from "@/store/views";
import { FileIcon } from "./FileIcon";
import { ImageThumbnailView } from "./ImageThumbnailView";

interface AttachmentMessageProps {
  readonly messageId: string;
  readonly attachmentId: string;
  readonly onLongPress?: (messageId: string) => void;
}

/** Shows a file in a chat. A tap opens an image, or the message options for any other file. */
export function AttachmentMessage({
  messageId,
  attachmentId,
  onLongPress = doNothing,
}: AttachmentMessageProps) {
  const contentType = useSelector((state) =>
    filesSelectors.selectFileContentType(state, { fileId: attachmentId }),
  );
  const showOptions = () => onLongPress(messageId);
  return isImage(contentType) ? (
    <ImageThumbnailView fileId={attachmentId} style={styles.image} onLongPress={showOptions} />
  ) : (
    <FileMessage fileId={attachmentId} onPress={showOptions} />
  );
}

function FileMessage({ fileId, onPress }: { fileId: string; onPress: () => void }) {
  const name = useSelector((state) => filesSelectors.selectFileName(state, { fileId }));
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={onPress}
      onLongPress={onPress}
      style={styles.file}
    >
      <FileIcon color={colors.blueGreyColor} style={styles.icon} />
      <Text style={styles.name}>{name}</Text>
    </TouchableOpacity>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  image: { marginTop: gridCellSize },
  file: {
    minHeight: minTouchHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
  icon: { flexShrink: 0, width: 4 * gridCellSize, height: 4 * gridCellSize },
  name: { flexShrink: 1, fontSize: metrics.mediumFontSize },
});
