import { platformInfo } from "../../../platform/platformInfo";
import { AuthButton } from "../../common/form/AuthButton";
import { AuthHeader } from "../form/AuthHeader";
import { AuthScreen, Fields } from "../form/AuthScreen";
import { AuthTopBar } from "../form/AuthTopBar";
import { CredentialsInput } from "../../common/form/CredentialsInput";
import { EmailAndPassword } from "../form/EmailAndPassword";
import { OrDivider } from "../form/OrDivider";
import { AppleButton } from "../providers/AppleButton";
import { GoogleButton } from "../providers/GoogleButton";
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
    {platformInfo && <AppleButton buttonType="signUp" />}
    <GoogleButton text="Sign up with Google" />
    <OrDivider />
    <Fields>
      <CredentialsInput
        {...fullNameInput.inputProps}
        primaryHeaderText="Full name:"
        placeholder="Jane Smith"
        textContentType="name"
        autoCapitalize="words"
        onSubmitEditing={emailInput.focus}
      />
      <EmailAndPassword
        email={emailInput}
        password={passwordInput}
        textContentType="newPassword"
        onSubmit={onSubmit}
      />
    </Fields>
    <TermsAndConditions
      isAcceptingTerms={isAcceptingTerms}
      message={termsAndConditionsMessage}
      onSetIsAcceptingTerms={onSetIsAcceptingTerms}
    />
    <AuthButton text="Sign up" onPress={onSubmit} />
  </AuthScreen>
);

export const SignUpScreen = withSignUp(SignUpView);
