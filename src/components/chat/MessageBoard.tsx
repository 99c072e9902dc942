import { useState } from "react";
import { StyleSheet } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { KeyboardAvoidingView } from "@/platform/keyboard";
import { SafeAreaView, useSafeAreaInsets } from "@/platform/safeArea";
import { MessageComposer } from "./composer/MessageComposer";
import { MessageList } from "./list/MessageList";
import type { ChatObject } from "./list/useMessageFetch";
import { MessageOptionsModal } from "./options/MessageOptionsModal";

/** Shows the chat of a space, conversation or card. */
export const MessageBoard = (object: ChatObject) => (
  <MessageBoardContent key={object.objectId} {...object} />
);

function MessageBoardContent(object: ChatObject) {
  const { bottom } = useSafeAreaInsets();
  const [pressedMessageId, setPressedMessageId] = useState<string | null>(null);
  return (
    // The keyboard covers the bottom safe area, so subtract that area from the keyboard's height.
    <SafeAreaView edges={["bottom"]} style={styles.board}>
      <KeyboardAvoidingView
        behavior="translate-with-padding"
        bottomMargin={bottom}
        style={styles.area}
      >
        <MessageList {...object} onMessageLongPress={setPressedMessageId} style={styles.area} />
        <MessageComposer objectId={object.objectId} />
      </KeyboardAvoidingView>
      <MessageOptionsModal messageId={pressedMessageId} onClose={() => setPressedMessageId(null)} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  board: { flex: 1, width: "100%", overflow: "hidden", backgroundColor: colors.whiteTwoColor },
  area: { flex: 1 },
});
