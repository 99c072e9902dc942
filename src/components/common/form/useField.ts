import { useRef } from "react";
import type { TextInput } from "react-native";
import type { ValidationResult } from "./formValidators";
import type { ValidatedInput } from "./withInputValidation";

export type Field = ReturnType<typeof useField>;

/** A field of a form: what its `CredentialsInput` is given, and what the form does with it. */
export function useField(
  validate: (text: string, withMessage: true) => ValidationResult,
  defaultValue = "",
) {
  const outerRef = useRef<ValidatedInput>(null);
  const innerRef = useRef<TextInput>(null);
  const validator = (text: string) => validate(text, true);
  return {
    inputProps: { outerRef, innerRef, validator, defaultValue },
    /** The text as it was typed, or null if it is not valid. The field says nothing of that now. */
    getValidText() {
      const text = outerRef.current?.getValue() ?? "";
      return validator(text).isValid ? text : null;
    },
    focus: () => innerRef.current?.focus(),
    refuse: (message: string) => outerRef.current?.onSetValidation({ isValid: false, message }),
  };
}
