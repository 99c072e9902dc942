import { useMemo } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { includesNewest, includesOldest } from "./chatWindow";
import { MessageRows, type OlderMessagesState } from "./MessageRows";
import { NoMessages } from "./NoMessages";
import { useMessageFetch, type ChatObject } from "./useMessageFetch";
import { messagePageSize, useChatWindow } from "./useChatWindow";
import { useListPosition } from "./useListPosition";
import { useNewMessagesSeparator } from "./useNewMessagesSeparator";
import { useMarkChatAsRead } from "./useMarkChatAsRead";

interface MessageListProps extends ChatObject {
  readonly onMessageLongPress: (messageId: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** Shows the messages of a chat. Loads older messages when the user scrolls up. */
export function MessageList({ onMessageLongPress, style, ...object }: MessageListProps) {
  const { objectId } = object;
  const board = useMessageFetch(object, messagePageSize);
  const { window, hold, ...chat } = useChatWindow(objectId, board.isLoaded);
  const shown = useMemo(() => window.list.slice(window.first, window.last + 1), [window]);
  const newestId = window.list.at(-1)?.id;
  const items = useNewMessagesSeparator(objectId, shown);
  const { onHeight, ...position } = useListPosition({
    objectId,
    items,
    showsNewest: includesNewest(window),
    isLoaded: board.isLoaded,
    hold,
    onRelease: chat.onRelease,
    onNearOldest() {
      if (!includesOldest(window)) chat.onShowOlder();
      else if (board.hasOlder && !board.hasFailed) board.onFetchOlder();
    },
    onNearNewest: chat.onShowNewer,
  });
  useMarkChatAsRead(object, newestId, board.isUpToDate && position.isPlaced && position.isAtBottom);

  const older = getOlderMessagesState(board, includesOldest(window));
  return (
    <View
      style={[styles.list, style]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      {items.length > 0 ? (
        <MessageRows
          {...position}
          older={older}
          onRetry={board.onRetry}
          onTouch={() => {
            if (hold) chat.onRelease();
            if (board.hasFailed) board.onRetry();
          }}
          onMessageLongPress={onMessageLongPress}
        />
      ) : (
        <NoMessages objectId={objectId} older={older} onRetry={board.onRetry} />
      )}
    </View>
  );
}

function getOlderMessagesState(
  { isLoaded, isFetchingOlder, hasFailed, hasOlder }: ReturnType<typeof useMessageFetch>,
  showsOldestKnown: boolean,
): OlderMessagesState {
  if (hasFailed) return "failed";
  if (!isLoaded || isFetchingOlder) return "loading";
  return hasOlder || !showsOldestKnown ? "some" : "none";
}

const styles = StyleSheet.create({
  list: { width: "100%", overflow: "hidden", backgroundColor: colors.whiteTwoColor },
});
