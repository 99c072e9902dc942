import { StyleSheet, TouchableOpacity, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { keepFieldFocusedProps } from "@/platform/keyboard";
import { TextInput } from "@/platform/textInput";
import { editorStyles } from "./editorStyles";
import { BoldIcon, CodeIcon, ItalicIcon, StrikethroughIcon, UnderlineIcon } from "./icons";
import type { TextFormat } from "./textFormats";
import { useMarkdownInput } from "./useMarkdownInput";

interface DescriptionInputProps {
  readonly description: string;
  readonly readDescription: () => string;
  readonly onChangeDescription: (text: string) => void;
}

/** Text field for the description, with buttons that insert Markdown characters. */
export function DescriptionInput({
  description,
  readDescription,
  onChangeDescription,
}: DescriptionInputProps) {
  const { inputProps, onPressFormat } = useMarkdownInput(
    description,
    readDescription,
    onChangeDescription,
  );
  return (
    <>
      <View accessibilityRole="toolbar" style={[editorStyles.box, styles.toolbar]}>
        {textFormatButtons.map(([mark, Icon]) => (
          <TouchableOpacity
            key={mark}
            {...keepFieldFocusedProps}
            accessibilityRole="button"
            aria-label={i18n.t(mark)}
            hitSlop={getHitSlop(iconSize)}
            onPress={() => onPressFormat(mark)}
            style={styles.button}
          >
            <Icon color={colors.blackColor} style={styles.icon} />
          </TouchableOpacity>
        ))}
      </View>
      <View style={[editorStyles.box, editorStyles.text]}>
        <TextInput
          aria-label={i18n.t("Description")}
          {...inputProps}
          multiline
          style={styles.input}
        />
      </View>
    </>
  );
}

const textFormatButtons: readonly (readonly [TextFormat, typeof BoldIcon])[] = [
  ["Bold", BoldIcon],
  ["Italic", ItalicIcon],
  ["Underline", UnderlineIcon],
  ["Strikethrough", StrikethroughIcon],
  ["Code", CodeIcon],
];

const { gridCellSize } = metrics;
const iconSize = 6 * gridCellSize;

const styles = StyleSheet.create({
  toolbar: {
    flexDirection: "row",
    marginBottom: 2 * gridCellSize,
    paddingVertical: 2 * gridCellSize,
  },
  button: { paddingHorizontal: 2 * gridCellSize },
  icon: { width: iconSize, height: iconSize },
  input: {
    flex: 1,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.mediumFontSize,
    textAlignVertical: "top",
  },
});
