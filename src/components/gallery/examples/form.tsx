/*
 * Shows the text inputs of forms together with their messages, and two hooks that supply input
 * props. Plain inputs use defaultValue and keep their own text. The hook examples are small
 * components, because hooks can't be called inside the list of examples. In the useTypedText
 * example a saved text goes up to WithState and comes back as the stored text.
 */
import { doNothing } from "@/components/common/doNothing";
import { AuthButton } from "@/components/common/form/AuthButton";
import { BoxedInput } from "@/components/common/form/BoxedInput";
import { CredentialsInput } from "@/components/common/form/CredentialsInput";
import { isValidEmail } from "@/components/common/form/formValidators";
import { HumanMessageText } from "@/components/common/form/HumanMessageText";
import { LabelledInput } from "@/components/common/form/LabelledInput";
import { UnderlinedInput } from "@/components/common/form/UnderlinedInput";
import { useFormField } from "@/components/common/form/useFormField";
import { useTypedText } from "@/components/common/form/useTypedText";
import { SettingsTextInput } from "@/components/common/settings/SettingsTextInput";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import type { ComponentExamples } from "@/components/gallery/ComponentExamples";
import { WithState } from "@/components/gallery/WithState";
import { createHumanMessage } from "@/store/results/actionResult";

/** Email field that shows a message if the user leaves it with an invalid address. */
function EmailField() {
  // The validator is handed over as a function, so the hook decides when to run it and the field
  // has no validation code of its own.
  const { inputProps } = useFormField(isValidEmail);
  // The hook's props are spread first, so the header and placeholder written after them win if a
  // name occurs twice.
  return (
    <CredentialsInput {...inputProps} primaryHeaderText="Email:" placeholder="anna@vendaro.test" />
  );
}

/**
 * Splits the text into what is stored and how to store it, so the owner of the state stays outside
 * the example.
 */
interface TypedTextExampleProps {
  readonly storedText: string;
  /**
   * Must lead to a new storedText, or the "Stored:" line keeps showing the old text after a save.
   */
  readonly onSave: (text: string) => void;
}

/**
 * Makes the gap between typing and saving visible, by showing the input and the stored text one
 * below the other.
 */
function TypedTextExample({ storedText, onSave }: TypedTextExampleProps) {
  // The objectId is fixed because the example edits a single object, the "website" project of the
  // example store.
  const { inputProps } = useTypedText({ objectId: "website", storedText, onSave });
  // The second line reads the prop and not the input, so it changes only when a save has reached
  // the parent: while "Website" is being edited, it still says "Website".
  return (
    <>
      <SettingsTextInput label="Space name" {...inputProps} />
      <Text>Stored: {storedText}</Text>
    </>
  );
}

/**
 * The messages are built with createHumanMessage in three kinds: error on the password field,
 * success and warning on HumanMessageText. LabelledInput takes its message as a plain string
 * instead, and BoxedInput just a flag.
 */
export const formExamples: readonly ComponentExamples[] = [
  {
    file: "form/CredentialsInput",
    states: {
      "with validation": <EmailField />,
      "refused by the service": (
        <CredentialsInput
          primaryHeaderText="Password:"
          secondaryHeaderText="Forgot password?"
          secureTextEntry
          humanMessage={createHumanMessage({ kind: "error", text: "That was not it" })}
        />
      ),
    },
  },
  {
    file: "form/AuthButton",
    states: {
      enabled: <AuthButton text="Sign in" onPress={doNothing} />,
      disabled: <AuthButton text="Signing in..." onPress={doNothing} isDisabled />,
    },
  },
  {
    file: "form/LabelledInput",
    background: colors.whiteTwoColor,
    states: {
      filled: <LabelledInput label="Nickname:" defaultValue="anna" />,
      invalid: (
        <LabelledInput
          label="Nickname:"
          defaultValue="an na"
          message="Nickname can't contain spaces"
        />
      ),
    },
  },
  {
    file: "form/BoxedInput",
    background: colors.whiteTwoColor,
    states: {
      empty: <BoxedInput aria-label="Email" placeholder="jane.smith@vendaro.test" />,
      invalid: <BoxedInput aria-label="Email" defaultValue="jane" isInvalid />,
    },
  },
  {
    file: "form/UnderlinedInput",
    background: colors.whiteTwoColor,
    states: {
      empty: <UnderlinedInput aria-label="name" placeholder="name" />,
      "in the colour of a space": (
        <UnderlinedInput aria-label="name" defaultValue="Ideas" color={colors.seafoamBlueColor} />
      ),
    },
  },
  {
    file: "form/useTypedText",
    states: {
      "saved on blur": (
        <WithState initial="Website">
          {(name, setName) => <TypedTextExample storedText={name} onSave={setName} />}
        </WithState>
      ),
    },
  },
  {
    file: "form/HumanMessageText",
    states: {
      success: (
        <HumanMessageText humanMessage={createHumanMessage({ kind: "success", text: "Saved" })} />
      ),
      warning: (
        <HumanMessageText humanMessage={createHumanMessage({ kind: "warning", text: "Not yet" })} />
      ),
    },
  },
];
