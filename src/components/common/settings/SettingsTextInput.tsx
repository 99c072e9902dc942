/*
 * Renders a controlled text field for settings screens, with an optional error message under a
 * divider. The text lives in the parent: `value` comes in, edits go out through `onChangeText`,
 * and the parent must pass the new text back. The component keeps no state and validates nothing
 * itself; it displays the message that it is given.
 */
import type { RefCallback } from "react";
import { StyleSheet, View, type TextInputProps } from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { doNothing } from "@/components/common/doNothing";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { TextInput } from "@/platform/textInput";
import { SettingsDivider } from "./SettingsDivider";

interface SettingsTextInputProps {
  readonly placeholder?: string;
  /** Name of the field for screen readers. Defaults to the placeholder. */
  readonly label?: string;
  /** ID of the visible label. In a filled field, Android's screen reader ignores `aria-label`. */
  readonly labelId?: string;
  /**
   * Defaults to an empty string instead of undefined, so that the input is controlled from its
   * first render.
   */
  readonly value?: string;
  /**
   * Null, undefined and an empty string all mean that there is no error, and then the divider is
   * left out too.
   */
  readonly validationMessage?: string | null | undefined;
  readonly autoFocus?: boolean;
  readonly onChangeText?: (text: string) => void;
  /**
   * Called without arguments. The blur event is dropped, so a handler with an optional parameter
   * can't mistake the event for its value.
   */
  readonly onBlur?: () => void;
  readonly textContentType?: TextInputProps["textContentType"];
  readonly keyboardType?: TextInputProps["keyboardType"];
  readonly autoCapitalize?: TextInputProps["autoCapitalize"];
  /** Whether the keyboard corrects words. Set it to false for names and email addresses. */
  readonly autoCorrect?: boolean;
  readonly secureTextEntry?: boolean;
  /**
   * Blocks editing through `editable` and also changes the text colour, so that the state is
   * visible.
   */
  readonly isDisabled?: boolean;
  readonly setInputRef?: RefCallback<TextInput>;
}

/**
 * The defaults replace undefined only, not null. As `label` falls back to `placeholder`, a field
 * with neither gets an empty `aria-label` and needs `labelId` to have a name.
 */
export const SettingsTextInput = ({
  placeholder = "",
  label = placeholder,
  labelId,
  value = "",
  validationMessage,
  autoFocus = false,
  onChangeText = doNothing,
  onBlur = doNothing,
  textContentType = "none",
  keyboardType = "default",
  autoCapitalize = "sentences",
  autoCorrect = true,
  secureTextEntry = false,
  isDisabled = false,
  setInputRef,
}: SettingsTextInputProps) => (
  <View style={styles.block}>
    <TextInput
      ref={setInputRef}
      aria-label={label}
      aria-labelledby={labelId}
      placeholder={placeholder}
      placeholderTextColor={colors.iOSSettingsHeaderTextColor}
      value={value}
      autoFocus={autoFocus}
      onChangeText={onChangeText}
      onBlur={() => onBlur()}
      textContentType={textContentType}
      keyboardType={keyboardType}
      autoCapitalize={autoCapitalize}
      autoCorrect={autoCorrect}
      secureTextEntry={secureTextEntry}
      editable={!isDisabled}
      style={[styles.input, isDisabled && styles.disabled]}
    />
    {validationMessage ? (
      <>
        <SettingsDivider />
        <AlertText style={styles.message}>{validationMessage}</AlertText>
      </>
    ) : null}
  </View>
);

/**
 * The message has the same horizontal padding as the input, so that the error lines up with the
 * typed text.
 */
const styles = StyleSheet.create({
  block: { width: "100%", backgroundColor: colors.whiteTwoColor },
  input: {
    width: "100%",
    minHeight: minTouchHeight,
    paddingHorizontal: 3 * metrics.gridCellSize,
    paddingVertical: 2 * metrics.gridCellSize,
    color: colors.blackColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: metrics.navTitleFontSize,
  },
  disabled: { color: colors.blueGreyColor },
  message: {
    paddingHorizontal: 3 * metrics.gridCellSize,
    paddingVertical: metrics.gridCellSize,
    color: colors.brightRedColor,
  },
});
