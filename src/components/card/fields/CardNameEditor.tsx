import { useState } from "react";
import { StyleSheet, TouchableOpacity } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { useTypedText } from "@/components/common/form/useTypedText";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { autoGrowStyle } from "@/platform/autoGrowStyle";
import { isIOS } from "@/platform/platformInfo";
import { ignoreSecondPress } from "@/platform/secondPress";
import { TextInput } from "@/platform/textInput";
import { ellipsizeInTheEnd } from "@/store/texts";
import { useDispatch, useSelector } from "@/store/views";

interface CardNameEditorProps {
  readonly taskId: string;
}

/** Shows a card's name. A press turns it into a text field that saves when it loses the focus. */
export function CardNameEditor({ taskId }: CardNameEditorProps) {
  const [isBeingEdited, setIsBeingEdited] = useState(false);
  const { name, color, inputProps } = useCardNameField(taskId);
  if (!isBeingEdited) {
    return (
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => {
          // Ignore a second tap, which would select a word that the next typed letter replaces.
          ignoreSecondPress();
          setIsBeingEdited(true);
        }}
        style={styles.box}
      >
        <Text
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={[styles.name, { color: name ? color : colors.cloudyBlueColor }]}
        >
          {ellipsizeInTheEnd(name, 40) || placeholder}
        </Text>
      </TouchableOpacity>
    );
  }
  return (
    <TextInput
      aria-label={i18n.t("Card name")}
      {...inputProps}
      onBlur={() => {
        inputProps.onBlur();
        setIsBeingEdited(false);
      }}
      placeholder={placeholder}
      placeholderTextColor={colors.cloudyBlueColor}
      autoFocus
      multiline
      // In browsers, Return ends the edit only with both `blurOnSubmit` and `onSubmitEditing`.
      blurOnSubmit
      onSubmitEditing={doNothing}
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      style={[styles.box, styles.input, autoGrowStyle, !isIOS && { borderBottomColor: color }]}
    />
  );
}

/** Maximum font scale. A larger name would not fit above the keyboard of a small device. */
const MAX_FONT_SCALE = 1.3;

const placeholder = i18n.t("Add card name");

function useCardNameField(taskId: string) {
  const dispatch = useDispatch();
  const color = useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId }));
  const { text, inputProps } = useTypedText({
    objectId: taskId,
    storedText: useSelector((state) => tasksSelectors.selectTaskName(state, { taskId })),
    onSave: (name) => dispatch(tasksActions.onTaskUpdate(taskId, { name })),
  });
  return { name: text, color: color ?? colors.wisteriaColor, inputProps };
}

const { boldFontWeight, defaultFontFamily, gridCellSize, largeBorderRadius, largerFontSize } =
  metrics;
const lineHeight = 6 * gridCellSize;

const styles = StyleSheet.create({
  box: {
    minHeight: minTouchHeight,
    justifyContent: "center",
    marginHorizontal: gridCellSize,
    paddingHorizontal: 3 * gridCellSize - 1,
    paddingVertical: gridCellSize - 1,
    borderWidth: 1,
    borderColor: "transparent",
  },
  name: { fontSize: largerFontSize, fontWeight: boldFontWeight, lineHeight },
  input: {
    borderColor: colors.whiteColor,
    borderRadius: largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
    color: colors.darkTwoColor,
    fontFamily: defaultFontFamily,
    fontSize: largerFontSize,
    fontWeight: boldFontWeight,
    lineHeight,
    // Room for two lines. A longer name scrolls.
    maxHeight: 14 * gridCellSize,
  },
});
