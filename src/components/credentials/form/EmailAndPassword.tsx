import type { ComponentProps } from "react";
import { CredentialsInput } from "@/components/common/form/CredentialsInput";
import type { Field } from "@/components/common/form/useField";

interface EmailAndPasswordProps extends Pick<
  ComponentProps<typeof CredentialsInput>,
  "secondaryHeaderText" | "onSecondaryHeaderClick" | "humanMessage"
> {
  readonly email: Field;
  readonly password: Field;
  readonly textContentType: "password" | "newPassword";
  readonly onSubmit: () => void;
}

/** Fields for an email address and a password. `passwordProps` only apply to the password. */
export const EmailAndPassword = ({
  email,
  password,
  onSubmit,
  ...passwordProps
}: EmailAndPasswordProps) => (
  <>
    <CredentialsInput
      {...email.inputProps}
      primaryHeaderText="Email:"
      placeholder="jane.smith@vendaro.test"
      textContentType="emailAddress"
      keyboardType="email-address"
      onSubmitEditing={password.focus}
    />
    <CredentialsInput
      {...password.inputProps}
      {...passwordProps}
      primaryHeaderText="Password:"
      placeholder="password"
      secureTextEntry
      onSubmitEditing={onSubmit}
    />
  </>
);
