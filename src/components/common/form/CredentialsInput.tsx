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
import { touchSlop } from "@/components/common/touch";
import { TabbedUpwards } from "@/platform/tabOrder";
import type { HumanMessage } from "@/store/results/actionResult";
import { BoxedInput } from "./BoxedInput";
import { HumanMessageText } from "./HumanMessageText";
import { withInputValidation, type InputProps } from "./withInputValidation";

/** What a field holds, so that the phone can fill it in; the other name is Android's. */
const autoComplete = {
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
  readonly textContentType?: keyof typeof autoComplete;
  readonly keyboardType?: "default" | "email-address";
  readonly autoCapitalize?: TextInputProps["autoCapitalize"];
  readonly secureTextEntry?: boolean;
  /** What the service says of the field. */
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
  const refusal = validation && !validation.isValid ? validation.message : undefined;
  return (
    // So the Tab key leads from the email into the password, and only then to what stands above that.
    <TabbedUpwards>
      {shouldRenderHeaders && (
        <View style={styles.headers}>
          <Text id={headerId} style={styles.primaryHeader}>
            {primaryHeaderText}
          </Text>
          {secondaryHeaderText ? (
            <TouchableOpacity
              accessibilityRole="button"
              hitSlop={touchSlop(normalFontSize)}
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
        accessibilityHint={refusal ?? undefined}
        placeholder={placeholder}
        placeholderTextColor={colors.slate60Color}
        textContentType={textContentType}
        autoComplete={autoComplete[textContentType]}
        keyboardType={keyboardType}
        autoCapitalize={autoCapitalize}
        autoCorrect={false}
        secureTextEntry={secureTextEntry}
        onChangeText={onChangeText}
        onBlur={() => onBlur()}
        onSubmitEditing={() => onSubmitEditing()}
        isRefused={refusal !== undefined}
      />
      {refusal ? <AlertText style={[styles.message, styles.refusal]}>{refusal}</AlertText> : null}
      {humanMessage && (
        <HumanMessageText humanMessage={humanMessage} customStyles={styles.message} />
      )}
    </TabbedUpwards>
  );
};

/** A field of a form, which keeps its own text: a form asks for it through `outerRef`. */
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
