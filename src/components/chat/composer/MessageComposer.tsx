import { Pressable, StyleSheet, View } from "react-native";
import { SendIcon } from "@/components/common/icons/icons";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { keepFieldFocusedProps } from "@/platform/keyboard";
import { HighlightedTextInput } from "@/platform/highlightedTextInput";
import { AttachmentButton } from "./AttachmentButton";
import { MentionPicker, mentionPickerHeight } from "./MentionPicker";
import { useComposer } from "./useComposer";

interface MessageComposerProps {
  /** ID of the space, conversation or card to which the chat belongs. */
  readonly objectId: string;
}

/** Text field and buttons below a chat, for writing messages and attaching files. */
export function MessageComposer({ objectId }: MessageComposerProps) {
  const { placeholder, runs, cursor, mention, ...actions } = useComposer(objectId);
  return (
    <View style={[styles.row, mention && styles.withPicker]}>
      <AttachmentButton objectId={objectId} />
      <View style={styles.field}>
        <HighlightedTextInput
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.blueyGreyColor}
          runs={runs}
          cursor={cursor}
          onChangeText={actions.onChangeText}
          style={styles.text}
        />
      </View>
      <Pressable
        {...keepFieldFocusedProps}
        accessibilityRole="button"
        aria-label={i18n.t("Send")}
        onPress={actions.onSendMessage}
        style={styles.sendButton}
      >
        <SendIcon />
      </Pressable>
      {mention && (
        <View style={styles.picker}>
          <MentionPicker
            objectId={objectId}
            searchValue={mention.phrase}
            onMentionUser={actions.onMentionUser}
            onHail={actions.onHail}
          />
        </View>
      )}
    </View>
  );
}

const { gridCellSize } = metrics;
const minHeight = 10 * gridCellSize;
const maxHeight = 40 * gridCellSize;
const pickerHeightWithMargin = mentionPickerHeight + 2 * gridCellSize;

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: "row", minHeight, maxHeight: "100%" },
  // On Android, the mention picker only scrolls if it lies within its parent view. So the row
  // extends upwards, over the chat. If there is not enough space for both, the text field shrinks.
  withPicker: {
    marginTop: -pickerHeightWithMargin,
    paddingTop: pickerHeightWithMargin,
    pointerEvents: "box-none",
  },
  picker: {
    position: "absolute",
    top: 0,
    left: 2 * gridCellSize,
    right: 2 * gridCellSize,
    height: mentionPickerHeight,
    justifyContent: "flex-end",
    pointerEvents: "box-none",
  },
  field: {
    flex: 1,
    maxHeight: maxHeight - 2 * gridCellSize,
    marginVertical: gridCellSize,
    borderRadius: 4 * gridCellSize,
    backgroundColor: colors.paleGreyColor,
  },
  text: {
    paddingVertical: 9,
    paddingHorizontal: 3 * gridCellSize,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.mediumFontSize,
  },
  sendButton: {
    alignSelf: "flex-end",
    height: minHeight,
    width: minHeight,
    alignItems: "center",
    justifyContent: "center",
  },
});
