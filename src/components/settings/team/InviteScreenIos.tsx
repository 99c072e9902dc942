import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { AppEventEmitter } from "@/client/serviceContainer";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { AppImage } from "@/components/common/AppImage";
import { SettingsDivider } from "@/components/common/settings/SettingsDivider";
import { SettingsTextInput } from "@/components/common/settings/SettingsTextInput";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { metrics } from "@/components/common/tokens/metrics";
import { useHeaderButtonPress } from "@/components/settings/useHeaderButtonPress";
import { i18n } from "@/i18n/i18nSetup";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import { HumanMessageKind } from "@/store/results/actionResult";
import { useDispatch } from "@/store/views";
import { useInvitationField } from "./useInvitationField";

/** Invites users to the workspace by email. A button in the header sends the invitation. */
export function InviteScreenIos() {
  const dispatch = useDispatch();
  const showAlert = (kind: HumanMessageKind, message: string, email: string) =>
    dispatch(
      popUpAlertsActions.onAddAlert(
        createAlertContent(kind, message),
        `userWithEmail-${email}-invitation`,
      ),
    );

  const [message, setMessage] = useState<string | null>(null);
  const { readEmail, inputProps, getEmailError, invite } = useInvitationField({
    source: "invite-screen",
    onInvited: (success, email) => showAlert(HumanMessageKind.success, success, email),
  });
  useHeaderButtonPress("InviteUserEvent", () => {
    const refusal = invite();
    setMessage(refusal);
    if (refusal) showAlert(HumanMessageKind.error, refusal, readEmail());
  });

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.screen}
      contentContainerStyle={styles.column}
    >
      <SettingsDivider fullWidth />
      <SettingsTextInput
        placeholder={i18n.t("Type an email address to invite")}
        {...inputProps}
        validationMessage={message}
        autoFocus
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        // Check the text before the "Invite" button clears it. An empty field would be an error.
        onBlur={() => setMessage(getEmailError())}
      />
      <SettingsDivider fullWidth />
      <AppImage name={imageAssets.CHARACTER_24} style={styles.mascot} />
      <Text style={styles.motto}>{i18n.t("Sharing is caring!")}</Text>
    </ScrollView>
  );
}

export const InviteHeaderButton = () => (
  <HeaderButton text={i18n.t("Invite")} onPress={() => AppEventEmitter.emit("InviteUserEvent")} />
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.iOSSettingsBackground },
  column: { alignItems: "center", paddingVertical: 5 * gridCellSize },
  mascot: { width: 25 * gridCellSize, height: 38 * gridCellSize, marginTop: 15 * gridCellSize },
  motto: { color: colors.iOSSettingsHeaderTextColor, fontSize: metrics.mediumFontSize },
});
