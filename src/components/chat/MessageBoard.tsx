import { StyleSheet, View } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { colors } from "@/components/common/tokens/colors";
import { KeyboardAvoidingView } from "@/platform/keyboard";
import { MessageList } from "./list/MessageList";
import type { ChatObject } from "./list/useBoardFetch";

/** The chat of a space, conversation or card. */
export const MessageBoard = (object: ChatObject) => <Board key={object.objectId} {...object} />;

const Board = (object: ChatObject) => (
  <View style={styles.board}>
    <KeyboardAvoidingView behavior="translate-with-padding" automaticOffset style={styles.area}>
      <MessageList {...object} onMessageLongPress={doNothing} style={styles.area} />
    </KeyboardAvoidingView>
  </View>
);

const styles = StyleSheet.create({
  board: { flex: 1, width: "100%", overflow: "hidden", backgroundColor: colors.whiteTwoColor },
  area: { flex: 1 },
});
