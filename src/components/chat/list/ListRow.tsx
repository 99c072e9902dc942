import { memo, type ErrorInfo, type ReactNode } from "react";
import { View } from "react-native";
import { reportError } from "@/client/reportError";
import { MessageItem } from "@/components/chat/message/MessageItem";
import { BaseComponent } from "@/components/common/BaseComponent";
import { ChatItemType, type ChatItem } from "@/models/chat/messages/chatItems";
import { bottomUpRow } from "@/platform/bottomUpScrollView";
import { DateSeparator, NewMessagesSeparator } from "./SeparatorRow";

interface ListRowProps extends ChatItem {
  /** Height of the empty space that replaces the item, or undefined if the item is rendered. */
  readonly emptyHeight: number | undefined;
  readonly onRowLayout: (id: string, height: number) => void;
  readonly onMessageLongPress: (messageId: string) => void;
}

export const ListRow = memo(
  ({ emptyHeight, onRowLayout, onMessageLongPress, ...item }: ListRowProps) => {
    const isDrawn = emptyHeight === undefined;
    return (
      <View
        style={[bottomUpRow, { height: emptyHeight }]}
        // Set `onLayout` on empty rows too. react-native-web ignores it if it is added later.
        onLayout={({ nativeEvent }) => {
          if (isDrawn) onRowLayout(item.id, nativeEvent.layout.height);
        }}
      >
        {isDrawn && (
          <RowErrorBoundary>
            <ChatItemView item={item} onMessageLongPress={onMessageLongPress} />
          </RowErrorBoundary>
        )}
      </View>
    );
  },
);

type ItemProps = { readonly item: ChatItem } & Pick<ListRowProps, "onMessageLongPress">;

function ChatItemView({ item: { id, type, timestamp = 0 }, onMessageLongPress }: ItemProps) {
  switch (type) {
    case ChatItemType.DATE_SEPARATOR:
      return <DateSeparator timestamp={timestamp} />;
    case ChatItemType.NEW_MESSAGES_SEPARATOR:
      return <NewMessagesSeparator />;
    case ChatItemType.MESSAGE:
      return <MessageItem id={id} onMessageLongPress={onMessageLongPress} />;
    case ChatItemType.ACTIVITY:
      return null;
  }
}

/** If a message can't be rendered, hides only its row instead of crashing the whole screen. */
class RowErrorBoundary extends BaseComponent<
  { readonly children: ReactNode },
  { readonly hasError: boolean }
> {
  static getDerivedStateFromError = () => ({ hasError: true });

  override state = { hasError: false };

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    reportError(error, { extra: { componentStack } });
  }

  override render() {
    return !this.state.hasError && this.props.children;
  }
}
