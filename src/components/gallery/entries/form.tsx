import { doNothing } from "../../common/doNothing";
import { AuthButton } from "../../common/form/AuthButton";
import { CredentialsInput } from "../../common/form/CredentialsInput";
import { isValidEmail } from "../../common/form/formValidators";
import { HumanMessageText } from "../../common/form/HumanMessageText";
import { useField } from "../../common/form/useField";
import { createHumanMessage } from "../../../store/results/actionResult";
import type { GalleryEntry } from "../GalleryEntry";

/** Speaks up when it is left with something else in it than an address. */
function EmailField() {
  const { inputProps } = useField(isValidEmail);
  return (
    <CredentialsInput {...inputProps} primaryHeaderText="Email:" placeholder="anna@vendaro.test" />
  );
}

export const formEntries: readonly GalleryEntry[] = [
  {
    file: "form/CredentialsInput",
    states: {
      "with a check": <EmailField />,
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
