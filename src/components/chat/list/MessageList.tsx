import { useMemo } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { showsNewest, showsOldest } from "./chatWindow";
import { MessageRows, type OlderMessages } from "./MessageRows";
import { NoMessages } from "./NoMessages";
import { useBoardFetch, type ChatObject } from "./useMessageFetch";
import { pageSize, useChatWindow } from "./useChatWindow";
import { useListPosition } from "./useListPosition";
import { useNewMessagesSeparator } from "./useNewMessagesSeparator";
import { useReadMarking } from "./useMarkChatAsRead";

interface MessageListProps extends ChatObject {
  readonly onMessageLongPress: (messageId: string) => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** Shows the messages of a chat. Loads older messages when the user scrolls up. */
export function MessageList({ onMessageLongPress, style, ...object }: MessageListProps) {
  const { objectId } = object;
  const board = useBoardFetch(object, pageSize);
  const { window, hold, ...chat } = useChatWindow(objectId, board.isLoaded);
  const shown = useMemo(() => window.list.slice(window.first, window.last + 1), [window]);
  const newestId = window.list.at(-1)?.id;
  const items = useNewMessagesSeparator(objectId, shown);
  const { onHeight, ...position } = useListPosition({
    objectId,
    items,
    showsNewest: showsNewest(window),
    isLoaded: board.isLoaded,
    hold,
    onRelease: chat.onRelease,
    onNearOldest() {
      if (!showsOldest(window)) chat.onShowOlder();
      else if (board.hasOlder && !board.hasFailed) board.onFetchOlder();
    },
    onNearNewest: chat.onShowNewer,
  });
  useReadMarking(object, newestId, board.isUpToDate && position.isPlaced && position.isAtBottom);

  const older = getOlderMessages(board, showsOldest(window));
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

function getOlderMessages(
  { isLoaded, isFetchingOlder, hasFailed, hasOlder }: ReturnType<typeof useBoardFetch>,
  showsOldestKnown: boolean,
): OlderMessages {
  if (hasFailed) return "failed";
  if (!isLoaded || isFetchingOlder) return "loading";
  return hasOlder || !showsOldestKnown ? "some" : "none";
}

const styles = StyleSheet.create({
  list: { width: "100%", overflow: "hidden", backgroundColor: colors.whiteTwoColor },
});
