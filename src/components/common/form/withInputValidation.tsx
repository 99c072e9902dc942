import {
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentType,
  type Ref,
} from "react";
import "@/platform/afterPress"; // runs as soon as this file is loaded, to notice all mouse presses
import { runAfterPress } from "@/platform/afterPress";
import type { ValidationResult } from "./formValidators";

/** Methods with which a form reads and controls its field. */
export interface ValidatedInput {
  readonly getValue: () => string;
  /** Validates the text. If it is invalid, a message appears until the field loses the focus. */
  readonly isValid: () => ValidationResult;
  /** Shows a message, for example from the service. Null hides the message. */
  readonly onSetValidation: (validation: ValidationResult | null) => void;
}

interface ValidationProps {
  readonly defaultValue?: string;
  readonly validator?: (text: string) => ValidationResult;
  readonly outerRef?: Ref<ValidatedInput>;
  readonly onChangeText?: (text: string) => void;
}

export interface InputProps {
  readonly validation: ValidationResult | null;
  readonly onChangeText: (text: string) => void;
  readonly onBlur: () => void;
}

const validResult: ValidationResult = { isValid: true, message: null };

/**
 * Wraps a text field that stores its own text. Validates the text when the field loses the focus. A
 * validation message stays visible while the user corrects the text.
 */
export const withInputValidation = <Props extends object>(
  View: ComponentType<Props & InputProps>,
) =>
  function ValidatedView(props: Props & ValidationProps) {
    const { defaultValue = "", validator, outerRef, onChangeText } = props;
    const value = useRef(defaultValue);
    const [validation, setValidation] = useState<ValidationResult | null>(null);

    const latestValidator = useRef(validator);
    useLayoutEffect(() => {
      latestValidator.current = validator;
    });
    useImperativeHandle(
      outerRef,
      () => ({
        getValue: () => value.current,
        isValid() {
          const result = latestValidator.current?.(value.current) ?? validResult;
          if (!result.isValid) {
            setValidation((shown) => (shown?.isValid === false ? shown : result));
          }
          return result;
        },
        onSetValidation: setValidation,
      }),
      [],
    );

    return (
      <View
        {...props}
        validation={validation}
        onChangeText={(text) => {
          value.current = text;
          onChangeText?.(text);
        }}
        onBlur={() => runAfterPress(() => validator && setValidation(validator(value.current)))}
      />
    );
  };
