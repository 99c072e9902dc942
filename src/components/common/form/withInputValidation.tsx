import {
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentType,
  type Ref,
} from "react";
import "@/platform/afterPress"; // runs before it is first used, and so knows of the press that leads there
import { afterPress } from "@/platform/afterPress";
import type { ValidationResult } from "./formValidators";

/** What a form can ask of its field, and tell it. */
export interface ValidatedInput {
  readonly getValue: () => string;
  /** Shows a refusal unless one is shown already, and never takes one away. */
  readonly isValid: () => ValidationResult;
  /** Shows a refusal of somebody else's, such as the service's; null takes it away. */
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

const valid: ValidationResult = { isValid: true, message: null };

/**
 * Remembers what is typed into an input, which keeps its text itself, and says why that is refused
 * once the person leaves it. While they mend it, the refusal stays.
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
          const result = latestValidator.current?.(value.current) ?? valid;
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
        onBlur={() => afterPress(() => validator && setValidation(validator(value.current)))}
      />
    );
  };
