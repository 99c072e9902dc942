import { AuthButton } from "@/components/common/form/AuthButton";
import { CredentialsInput } from "@/components/common/form/CredentialsInput";
import { AuthHeader } from "@/components/credentials/form/AuthHeader";
import { AuthScreen, FormFields } from "@/components/credentials/form/AuthScreen";
import { AuthTopBar } from "@/components/credentials/form/AuthTopBar";
import { EmailAndPasswordFields } from "@/components/credentials/form/EmailAndPasswordFields";
import { OrDivider } from "@/components/credentials/form/OrDivider";
import { AppleButton } from "@/components/credentials/providers/AppleButton";
import { GoogleButton } from "@/components/credentials/providers/GoogleButton";
import { isIOS } from "@/platform/platformInfo";
import { TermsAndConditions } from "./TermsAndConditions";
import { withSignUp, type SignUpProps } from "./withSignUp";

const SignUpView = ({
  isAcceptingTerms,
  termsAndConditionsMessage,
  fullNameInput,
  emailInput,
  passwordInput,
  onSubmit,
  onGoToSignInPage,
  onSetIsAcceptingTerms,
}: SignUpProps) => (
  <AuthScreen
    topBar={
      <AuthTopBar
        text="Already have an account?"
        buttonText="Sign in"
        onButtonClick={onGoToSignInPage}
      />
    }
  >
    <AuthHeader text="Get started with Vendaro" />
    {isIOS && <AppleButton buttonType="signUp" />}
    <GoogleButton text="Sign up with Google" />
    <OrDivider />
    <FormFields>
      <CredentialsInput
        {...fullNameInput.inputProps}
        primaryHeaderText="Full name:"
        placeholder="Jane Smith"
        textContentType="name"
        autoCapitalize="words"
        onSubmitEditing={emailInput.focus}
      />
      <EmailAndPasswordFields
        email={emailInput}
        password={passwordInput}
        textContentType="newPassword"
        onSubmit={onSubmit}
      />
    </FormFields>
    <TermsAndConditions
      isAcceptingTerms={isAcceptingTerms}
      message={termsAndConditionsMessage}
      onSetIsAcceptingTerms={onSetIsAcceptingTerms}
    />
    <AuthButton text="Sign up" onPress={onSubmit} />
  </AuthScreen>
);

export const SignUpScreen = withSignUp(SignUpView);
