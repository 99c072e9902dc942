import { StyleSheet, View } from "react-native";
import { Routes } from "@/client/routes";
import { AppEventEmitter, NavigationService } from "@/client/serviceContainer";
import { useTypedText } from "@/components/common/form/useTypedText";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { SettingsDivider } from "@/components/common/settings/SettingsDivider";
import { SettingsField } from "@/components/common/settings/SettingsField";
import { SettingsRow } from "@/components/common/settings/SettingsRow";
import { SettingsRowRight } from "@/components/common/settings/SettingsRowRight";
import { SettingsSectionHeader } from "@/components/common/settings/SettingsSectionHeader";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { useHeaderButtonPress } from "@/components/settings/useHeaderButtonPress";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { runAfterPress } from "@/platform/afterPress";
import { KeyboardScrollView } from "@/platform/keyboard";
import { useSelector, useStore } from "@/store/views";
import {
  emailField,
  fullNameField,
  nicknameField,
  saveProfile,
  type ProfileField,
} from "./profileFields";
import { useTextValidation } from "./useTextValidation";

/** Profile of the signed-in user on iOS. A button in the header saves all fields at once. */
export function ProfileScreenIos() {
  const store = useStore();
  const fullName = useProfileFieldDraft(fullNameField);
  const nickname = useProfileFieldDraft(nicknameField);
  const email = useProfileFieldDraft(emailField);

  useHeaderButtonPress("SaveProfileSettings", () => {
    const changed = [fullName, nickname, email].filter(({ isChanged }) => isChanged());
    // Check all changed fields, so that each invalid field shows its error message.
    const invalidFields = changed.filter(({ check }) => !check());
    if (invalidFields.length > 0) return;
    const edits = changed.map(({ field, readText }) => ({ field, text: readText() }));
    if (edits.length > 0) saveProfile(store, edits);
    NavigationService.pop();
  });

  return (
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      bottomOffset={10 * gridCellSize}
      style={styles.screen}
      contentContainerStyle={styles.content}
    >
      <View style={styles.avatar}>
        <UserAvatar
          userId={useSelector(usersSelectors.selectCurrentUserId)}
          size={100}
          showOnlineIndicator={false}
        />
      </View>
      <SettingsField
        {...fullName.inputProps}
        title={i18n.t("Full name")}
        textContentType="name"
        autoCapitalize="words"
        autoCorrect={false}
      />
      <SettingsField
        {...nickname.inputProps}
        title={i18n.t("Nickname")}
        textContentType="nickname"
        autoCapitalize="none"
        autoCorrect={false}
      />
      <SettingsField
        {...email.inputProps}
        title={i18n.t("Email")}
        textContentType="emailAddress"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
      />
      <SettingsSectionHeader />
      <SettingsDivider fullWidth />
      <SettingsRow
        title={i18n.t("Change password")}
        right={<SettingsRowRight />}
        onPress={() => NavigationService.navigate(Routes.CHANGE_PASSWORD)}
      />
      <SettingsDivider fullWidth />
    </KeyboardScrollView>
  );
}

export const SaveProfileHeaderButton = () => (
  <HeaderButton text={i18n.t("Save")} onPress={() => AppEventEmitter.emit("SaveProfileSettings")} />
);

function useProfileFieldDraft(field: ProfileField) {
  const storedText = useSelector(field.selectText);
  const { message, check: checkText } = useTextValidation(field.validate);
  const { readText, inputProps } = useTypedText({
    objectId: useSelector(usersSelectors.selectCurrentUserId) ?? "",
    storedText,
  });
  const check = () => checkText(readText());
  return {
    field,
    readText,
    isChanged: () => readText() !== storedText,
    check,
    inputProps: { ...inputProps, onBlur: () => runAfterPress(check), validationMessage: message },
  };
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.iOSSettingsBackground },
  content: { paddingTop: 6 * gridCellSize, paddingBottom: 5 * gridCellSize },
  avatar: { alignItems: "center" },
});
