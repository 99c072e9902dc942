import { useRef } from "react";
import type { TextInput } from "react-native";
import type { ValidationResult } from "./formValidators";
import type { ValidatedInput } from "./withInputValidation";

export type FormField = ReturnType<typeof useFormField>;

/** Returns the props for a `CredentialsInput`, and functions to read and control it. */
export function useFormField(
  validate: (text: string, withMessage: true) => ValidationResult,
  defaultValue = "",
) {
  const outerRef = useRef<ValidatedInput>(null);
  const innerRef = useRef<TextInput>(null);
  const validator = (text: string) => validate(text, true);
  return {
    inputProps: { outerRef, innerRef, validator, defaultValue },
    /** Returns the typed text, or null if it is invalid. Does not show a message. */
    getValidText() {
      const text = outerRef.current?.getValue() ?? "";
      return validator(text).isValid ? text : null;
    },
    focus: () => innerRef.current?.focus(),
    showError: (message: string) => outerRef.current?.onSetValidation({ isValid: false, message }),
  };
}
