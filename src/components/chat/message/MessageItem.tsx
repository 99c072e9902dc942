import { Pressable, StyleSheet, View } from "react-native";
import { AttachmentMessage } from "@/components/chat/attachments/AttachmentMessage";
import { ReactionList } from "@/components/chat/emoji/ReactionList";
import { MessageText } from "@/components/chat/text/MessageText";
import { FormattedTime } from "@/components/common/dates/FormattedTime";
import { doNothing } from "@/components/common/doNothing";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { UserName } from "@/components/common/people/UserName";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { getLongPressProps } from "@/platform/longPress";
import { isIOS } from "@/platform/platformInfo";
import { messageLeftSize } from "./messageLeftSize";
import { useMessageItem } from "./useMessageItem";
import { UsersReadList } from "./UsersReadList";

interface MessageItemProps {
  readonly id: string;
  readonly onMessageLongPress?: (messageId: string) => void;
}

/** Shows a message. Leaves out the author and the time if the message continues the one above. */
export function MessageItem({ id, onMessageLongPress = doNothing }: MessageItemProps) {
  const { userId, createdAt, showsText, attachmentId, isContinuation, isRefused, isWaiting } =
    useMessageItem(id);
  const showOptions = () => onMessageLongPress(id);
  return (
    <View style={[styles.row, !isContinuation && styles.first]}>
      <View style={styles.left}>
        {!isContinuation && <UserAvatar userId={userId} size={6 * gridCellSize} />}
      </View>
      <View style={styles.right}>
        {!isContinuation && (
          <View style={styles.header}>
            <UserName userId={userId} style={styles.name} />
            {createdAt && (
              <FormattedTime timestamp={createdAt} format="HH:mm" style={styles.time} />
            )}
          </View>
        )}
        {showsText && (
          // As one accessible element, the text would hide its links from screen readers.
          <Pressable accessible={false} {...getLongPressProps(showOptions)}>
            <MessageText messageId={id} onLongPressLink={showOptions} />
          </Pressable>
        )}
        {attachmentId && (
          <AttachmentMessage messageId={id} attachmentId={attachmentId} onLongPress={showOptions} />
        )}
        {isRefused && <Text style={styles.refusal}>{i18n.t("Could not send message")}</Text>}
        {isWaiting && <Text style={styles.time}>{i18n.t("Waiting for the connection")}</Text>}
        {!isIOS && <ReactionList messageId={id} />}
        <UsersReadList messageId={id} />
      </View>
    </View>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: { flexDirection: "row", paddingRight: 2 * gridCellSize, paddingBottom: gridCellSize },
  first: { paddingTop: 2 * gridCellSize },
  left: { width: messageLeftSize, alignItems: "center" },
  right: { flex: 1 },
  header: { flexDirection: "row", alignItems: "baseline", gap: 2 * gridCellSize },
  name: { flexShrink: 1, fontWeight: metrics.boldFontWeight },
  time: { color: colors.blueGreyColor, fontSize: metrics.smallFontSize },
  refusal: { color: colors.paleRedColor, fontSize: metrics.smallFontSize },
});
