import { useId, type Ref } from "react";
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type TextInput,
  type TextInputProps,
} from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { doNothing } from "@/components/common/doNothing";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { ReverseTabOrder } from "@/platform/tabOrder";
import type { HumanMessage } from "@/store/results/actionResult";
import { BoxedInput } from "./BoxedInput";
import { HumanMessageText } from "./HumanMessageText";
import { withInputValidation, type InputProps } from "./withInputValidation";

/** Android's `autoComplete` for each iOS `textContentType`. Both let the user insert saved data. */
const autoCompleteByContentType = {
  none: "off",
  name: "name",
  emailAddress: "email",
  password: "current-password",
  newPassword: "new-password",
} as const;

interface CredentialsInputProps {
  readonly innerRef?: Ref<TextInput>;
  readonly defaultValue?: string;
  readonly shouldRenderHeaders?: boolean;
  readonly primaryHeaderText?: string;
  readonly secondaryHeaderText?: string;
  readonly onSecondaryHeaderClick?: () => void;
  readonly placeholder?: string;
  readonly textContentType?: keyof typeof autoCompleteByContentType;
  readonly keyboardType?: "default" | "email-address";
  readonly autoCapitalize?: TextInputProps["autoCapitalize"];
  readonly secureTextEntry?: boolean;
  /** Message from the service about this field. */
  readonly humanMessage?: HumanMessage | null;
  readonly onSubmitEditing?: () => void;
}

const CredentialsInputView = ({
  innerRef,
  defaultValue,
  shouldRenderHeaders = true,
  primaryHeaderText,
  secondaryHeaderText,
  onSecondaryHeaderClick = doNothing,
  placeholder = "",
  textContentType = "none",
  keyboardType = "default",
  autoCapitalize = "none",
  secureTextEntry = false,
  humanMessage,
  onSubmitEditing = doNothing,
  validation,
  onChangeText,
  onBlur,
}: CredentialsInputProps & InputProps) => {
  const headerId = useId();
  const errorMessage = validation && !validation.isValid ? validation.message : undefined;
  return (
    // In a browser, the Tab key reaches the text field before the button above it. So Tab moves
    // from the email field directly to the password, and not to "Forgot password?".
    <ReverseTabOrder>
      {shouldRenderHeaders && (
        <View style={styles.headers}>
          <Text id={headerId} style={styles.primaryHeader}>
            {primaryHeaderText}
          </Text>
          {secondaryHeaderText ? (
            <TouchableOpacity
              accessibilityRole="button"
              hitSlop={getHitSlop(normalFontSize)}
              onPress={() => onSecondaryHeaderClick()}
            >
              <Text style={styles.secondaryHeader}>{secondaryHeaderText}</Text>
            </TouchableOpacity>
          ) : null}
        </View>
      )}
      <BoxedInput
        ref={innerRef}
        defaultValue={defaultValue}
        aria-label={primaryHeaderText ?? placeholder}
        aria-labelledby={headerId}
        accessibilityHint={errorMessage ?? undefined}
        placeholder={placeholder}
        placeholderTextColor={colors.slate60Color}
        textContentType={textContentType}
        autoComplete={autoCompleteByContentType[textContentType]}
        keyboardType={keyboardType}
        autoCapitalize={autoCapitalize}
        autoCorrect={false}
        secureTextEntry={secureTextEntry}
        onChangeText={onChangeText}
        onBlur={() => onBlur()}
        onSubmitEditing={() => onSubmitEditing()}
        isInvalid={errorMessage !== undefined}
      />
      {errorMessage ? (
        <AlertText style={[styles.message, styles.refusal]}>{errorMessage}</AlertText>
      ) : null}
      {humanMessage && (
        <HumanMessageText humanMessage={humanMessage} customStyles={styles.message} />
      )}
    </ReverseTabOrder>
  );
};

/** Text field that stores its own text. A form reads the text through `outerRef`. */
export const CredentialsInput = withInputValidation(CredentialsInputView);

const { gridCellSize, mediumFontSize, normalFontSize, smallFontSize } = metrics;

const styles = StyleSheet.create({
  headers: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 2 * gridCellSize,
    marginBottom: 2 * gridCellSize,
  },
  primaryHeader: { color: colors.darkGreyBlueColor, fontSize: mediumFontSize },
  secondaryHeader: { color: colors.cloudyBlueColor, fontSize: normalFontSize },
  message: { marginTop: gridCellSize, fontSize: smallFontSize },
  refusal: { color: colors.coralPinkTwoColor },
});
