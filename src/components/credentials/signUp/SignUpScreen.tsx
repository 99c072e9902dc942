import { platformInfo } from "../../../platform/platformInfo";
import { AuthButton } from "../form/AuthButton";
import { AuthHeader } from "../form/AuthHeader";
import { AuthScreen, Fields } from "../form/AuthScreen";
import { AuthTopBar } from "../form/AuthTopBar";
import { CredentialsInput } from "../form/CredentialsInput";
import { OrDivider } from "../form/OrDivider";
import { AppleButton } from "../providers/AppleButton";
import { GoogleButton } from "../providers/GoogleButton";
import { TermsAndConditions } from "./TermsAndConditions";
import { withSignUp, type SignUpProps } from "./withSignUp";

const SignUpView = ({
  isAcceptingTerms,
  termsAndConditionsMessage,
  onSetFullNameInputOuterRef,
  onSetEmailInputOuterRef,
  onSetEmailInputInnerRef,
  onSetPasswordInputOuterRef,
  onSetPasswordInputInnerRef,
  validateFullName,
  validateEmail,
  validatePassword,
  onSubmitEditingFullNameInput,
  onSubmitEditingEmailInput,
  onSubmitEditingPasswordInput,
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
        outerRef={onSetFullNameInputOuterRef}
        primaryHeaderText="Full name:"
        placeholder="Jane Smith"
        textContentType="name"
        autoCapitalize="words"
        validator={validateFullName}
        onSubmitEditing={onSubmitEditingFullNameInput}
      />
      <CredentialsInput
        outerRef={onSetEmailInputOuterRef}
        innerRef={onSetEmailInputInnerRef}
        primaryHeaderText="Email:"
        placeholder="jane.smith@vendaro.test"
        textContentType="emailAddress"
        keyboardType="email-address"
        validator={validateEmail}
        onSubmitEditing={onSubmitEditingEmailInput}
      />
      <CredentialsInput
        outerRef={onSetPasswordInputOuterRef}
        innerRef={onSetPasswordInputInnerRef}
        primaryHeaderText="Password:"
        placeholder="password"
        textContentType="newPassword"
        secureTextEntry
        validator={validatePassword}
        onSubmitEditing={onSubmitEditingPasswordInput}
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
