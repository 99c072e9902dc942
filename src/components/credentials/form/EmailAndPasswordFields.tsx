import type { ComponentProps } from "react";
import { CredentialsInput } from "@/components/common/form/CredentialsInput";
import type { FormField } from "@/components/common/form/useFormField";

interface EmailAndPasswordFieldsProps extends Pick<
  ComponentProps<typeof CredentialsInput>,
  "secondaryHeaderText" | "onSecondaryHeaderClick" | "humanMessage"
> {
  readonly email: FormField;
  readonly password: FormField;
  readonly textContentType: "password" | "newPassword";
  readonly onSubmit: () => void;
}

/** Fields for an email address and a password. `passwordProps` only apply to the password. */
export const EmailAndPasswordFields = ({
  email,
  password,
  onSubmit,
  ...passwordProps
}: EmailAndPasswordFieldsProps) => (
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
