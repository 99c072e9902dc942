import { StyleSheet, TouchableOpacity, View, type TextInputProps } from "react-native";
import { FilePicker } from "@/components/common/attachments/FilePicker";
import { LabelledInput } from "@/components/common/form/LabelledInput";
import { useTypedText } from "@/components/common/form/useTypedText";
import { PaperclipIcon } from "@/components/common/icons/icons";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { SettingsCard, SettingsCardScreen } from "@/components/common/settings/SettingsCard";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { usersActions } from "@/models/accounts/users/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";
import {
  emailField,
  fullNameField,
  nicknameField,
  saveProfile,
  type ProfileField,
} from "./profileFields";
import { useTextValidation } from "./useTextValidation";

/** Profile of the signed-in user on Android. Each field is saved when it loses the focus. */
export const ProfileScreenAndroid = () => (
  <SettingsCardScreen>
    <SettingsCard title={i18n.t("Profile")}>
      <ProfileInput field={fullNameField} label={i18n.t("Full name:")} autoCapitalize="words" />
      <ProfileInput field={nicknameField} label={i18n.t("Nickname:")} autoCapitalize="none" />
      <ProfileInput
        field={emailField}
        label={i18n.t("Email:")}
        autoCapitalize="none"
        keyboardType="email-address"
      />
    </SettingsCard>
    <AvatarCard />
  </SettingsCardScreen>
);

interface ProfileInputProps extends TextInputProps {
  readonly field: ProfileField;
  readonly label: string;
}

const ProfileInput = ({ field, ...input }: ProfileInputProps) => {
  const { message, inputProps } = useAutoSavedField(field);
  return (
    <View style={styles.field}>
      <LabelledInput {...input} {...inputProps} message={message} autoCorrect={false} />
    </View>
  );
};

function useAutoSavedField(field: ProfileField) {
  const store = useStore();
  const storedText = useSelector(field.selectText);
  const { message, check } = useTextValidation(field.validate);
  const { readText, inputProps } = useTypedText({
    objectId: useSelector(usersSelectors.selectCurrentUserId) ?? "",
    storedText,
    onSave: (typedText) =>
      typedText !== storedText &&
      check(typedText) &&
      saveProfile(store, [{ field, text: typedText }]),
    // With half an email address, the user could not sign in again.
    isSavedWhileFocused: field !== emailField,
  });
  const onBlur = () => {
    inputProps.onBlur();
    // A valid field is saved whenever it loses the focus, even if its text has not changed.
    if (readText() === storedText && check(storedText)) saveProfile(store, []);
  };
  return { message, inputProps: { ...inputProps, onBlur } };
}

function AvatarCard() {
  const dispatch = useDispatch();
  const userId = useSelector(usersSelectors.selectCurrentUserId) ?? "";
  return (
    <SettingsCard title={i18n.t("You avatar")}>
      <View style={styles.avatar}>
        <UserAvatar userId={userId} size={100} showOnlineIndicator={false} />
        <View style={styles.choices}>
          <FilePicker onUploadFiles={([file]) => dispatch(usersActions.onAvatarUpload(file))}>
            {(openFilePicker) => (
              <TouchableOpacity
                accessibilityRole="button"
                onPress={openFilePicker}
                style={styles.choice}
              >
                <PaperclipIcon color={colors.cloudyBlueColor} style={styles.icon} />
                <Text style={[styles.text, styles.upload]}>{i18n.t("Upload photo")}</Text>
              </TouchableOpacity>
            )}
          </FilePicker>
          <TouchableOpacity
            accessibilityRole="button"
            onPress={() => dispatch(usersActions.onAvatarUpdate(userId, null))}
            style={styles.choice}
          >
            <UserAvatar
              userId={userId}
              size={iconSize}
              showOnlineIndicator={false}
              shouldRenderImageAvatar={false}
            />
            <Text style={styles.text}>{i18n.t("Initials (no avatar)")}</Text>
          </TouchableOpacity>
        </View>
      </View>
    </SettingsCard>
  );
}

const { gridCellSize } = metrics;
const iconSize = 5 * gridCellSize;

const styles = StyleSheet.create({
  field: { minHeight: 22 * gridCellSize },
  avatar: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4 * gridCellSize,
    marginTop: 4 * gridCellSize,
  },
  choices: { flex: 1, gap: gridCellSize },
  choice: {
    minHeight: minTouchHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
  },
  icon: { width: iconSize, height: iconSize },
  text: { flexShrink: 1, color: colors.blueGreyColor, fontSize: metrics.normalFontSize },
  upload: { color: colors.cloudyBlueColor },
});
