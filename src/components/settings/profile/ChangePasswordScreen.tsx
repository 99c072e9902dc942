import { useEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import { Routes } from "@/client/routes";
import { AppEventEmitter, NavigationService } from "@/client/serviceContainer";
import { isValidNewPassword } from "@/components/common/form/formValidators";
import { useTypedText } from "@/components/common/form/useTypedText";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { useOutcomeEffect } from "@/components/common/hooks/useOutcomeEffect";
import { SettingsField } from "@/components/common/settings/SettingsField";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { useHeaderButtonPress } from "@/components/settings/useHeaderButtonPress";
import { i18n } from "@/i18n/i18nSetup";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { runAfterPress } from "@/platform/afterPress";
import { KeyboardScrollView } from "@/platform/keyboard";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";
import { useStore } from "@/store/views";
import { useTextValidation } from "./useTextValidation";

/** Form in which the user changes the password. A button in the header submits it. */
export function ChangePasswordScreen() {
  const currentPassword = useTypedText();
  const newPassword = useTypedText();
  const repeatedPassword = useTypedText();
  const newPasswordCheck = useTextValidation((text) =>
    isValidNewPassword(currentPassword.readText(), text, true),
  );
  const repeatedPasswordCheck = useTextValidation((text) =>
    text === newPassword.readText()
      ? { isValid: true, message: null }
      : { isValid: false, message: i18n.t("Passwords must match") },
  );
  const changePassword = useChangePassword();

  useHeaderButtonPress("ChangePassword", () => {
    const isPasswordValid = newPasswordCheck.check(newPassword.readText());
    const isRepeated = repeatedPasswordCheck.check(repeatedPassword.readText());
    if (isPasswordValid && isRepeated) {
      changePassword(currentPassword.readText(), newPassword.readText());
    }
  });

  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      bottomOffset={10 * metrics.gridCellSize}
      style={styles.screen}
    >
      <SettingsField
        title={i18n.t("Current password")}
        secureTextEntry
        textContentType="password"
        {...currentPassword.inputProps}
      />
      <NewPasswordField
        title={i18n.t("New password")}
        input={newPassword}
        check={newPasswordCheck}
      />
      <NewPasswordField
        title={i18n.t("Repeat new password")}
        input={repeatedPassword}
        check={repeatedPasswordCheck}
      />
    </KeyboardScrollView>
  );
}

interface NewPasswordFieldProps {
  readonly title: string;
  readonly input: ReturnType<typeof useTypedText>;
  readonly check: ReturnType<typeof useTextValidation>;
}

const NewPasswordField = ({ title, input, check }: NewPasswordFieldProps) => (
  <SettingsField
    title={title}
    {...input.inputProps}
    secureTextEntry
    textContentType="newPassword"
    onBlur={() => runAfterPress(() => check.check(input.readText()))}
    validationMessage={check.message}
  />
);

export const ChangePasswordHeaderButton = () => (
  <HeaderButton text={i18n.t("Change")} onPress={() => AppEventEmitter.emit("ChangePassword")} />
);

/** Returns a function that sends the new password. The screen closes if the service accepts it. */
function useChangePassword() {
  const store = useStore();
  const hasSentRequest = useRef(false);

  useEffect(() => {
    const clearOutcome = () =>
      void store.dispatch(currentUserActions.onPasswordChangeActonResultClear());
    clearOutcome();
    return clearOutcome;
  }, [store]);

  useOutcomeEffect(currentUserSelectors.onPasswordChangeActionResult, ({ isOk }) => {
    // Close the screen only for a request from this visit, and only if the screen is on top.
    const isOnTop = NavigationService.getCurrentRouteName() === Routes.CHANGE_PASSWORD;
    if (isOk && hasSentRequest.current && isOnTop) NavigationService.pop();
  });

  return (currentPassword: string, newPassword: string) => {
    // Ignore a second press while the first request is pending. The first request changes the
    // password, so the second one would fail with a wrong current password.
    if (selectIsPasswordChanging(store.getState())) return;
    hasSentRequest.current = true;
    store.dispatch(currentUserActions.onPasswordChange(currentPassword, newPassword));
  };
}

const selectIsPasswordChanging = (state: RootState) =>
  requestSelectors.selectRequestIsLoading(state, {
    requestType: "changePassword",
    objectId: usersSelectors.selectCurrentUserId(state),
  });

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.iOSSettingsBackground },
});
