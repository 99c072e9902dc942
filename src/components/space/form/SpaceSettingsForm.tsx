import { ScrollView, StyleSheet, View } from "react-native";
import { SettingsDivider } from "@/components/common/settings/SettingsDivider";
import { SettingsField } from "@/components/common/settings/SettingsField";
import { SettingsRow } from "@/components/common/settings/SettingsRow";
import { SettingsRowRight } from "@/components/common/settings/SettingsRowRight";
import { SettingsSectionHeader } from "@/components/common/settings/SettingsSectionHeader";
import { Switch } from "@/components/common/Switch";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { InfoIcon } from "./icons";

interface FormInputProps {
  readonly value: string;
  readonly onChangeText: (text: string) => void;
  readonly onBlur: () => void;
}

interface SpaceSettingsFormProps {
  /** The form hides chat notifications for a new space, because the space has no chat yet. */
  readonly isSpaceBeingCreated?: boolean;
  readonly spaceNameInput: FormInputProps;
  readonly spacePurposeInput: FormInputProps;
  readonly spaceMembersCount: number;
  readonly spaceColor: string;
  readonly isCurrentUserFollowingSpace: boolean;
  /**
   * Whether the name and purpose can be edited. The screens behind the other rows check this
   * themselves.
   */
  readonly isProjectEditable?: boolean;
  readonly onChangeIsCurrentUserFollowingSpace: () => void;
  readonly onNavigateToSpaceMembers: () => void;
  readonly onNavigateToSpaceColor: () => void;
  readonly onNavigateToSpacePrivacy: () => void;
  readonly onNavigateToSpaceChatNotifications?: () => void;
}

/** Form with the settings of a new or an existing space. */
export const SpaceSettingsForm = ({
  isSpaceBeingCreated = false,
  spaceNameInput,
  spacePurposeInput,
  spaceMembersCount,
  spaceColor,
  isCurrentUserFollowingSpace,
  isProjectEditable = true,
  onChangeIsCurrentUserFollowingSpace,
  onNavigateToSpaceMembers,
  onNavigateToSpaceColor,
  onNavigateToSpacePrivacy,
  onNavigateToSpaceChatNotifications,
}: SpaceSettingsFormProps) => (
  <ScrollView
    keyboardDismissMode="on-drag"
    keyboardShouldPersistTaps="handled"
    style={styles.screen}
  >
    <SettingsField
      {...spaceNameInput}
      title={i18n.t("Space name")}
      placeholder={i18n.t("Space name")}
      isDisabled={!isProjectEditable}
    />
    <SettingsField
      {...spacePurposeInput}
      title={i18n.t("Purpose")}
      placeholder={i18n.t("Space purpose")}
      isDisabled={!isProjectEditable}
    />
    <SettingsRow
      title={i18n.t("Members")}
      right={<SettingsRowRight title={spaceMembersCount} />}
      onPress={onNavigateToSpaceMembers}
    />
    <SettingsDivider />
    <SettingsRow
      title={i18n.t("Space Color")}
      right={
        <SettingsRowRight
          additionalElement={<View style={[styles.color, { backgroundColor: spaceColor }]} />}
        />
      }
      onPress={onNavigateToSpaceColor}
    />
    <SettingsDivider />
    <SettingsRow
      title={i18n.t("Space Privacy")}
      right={<SettingsRowRight additionalElement={<InfoIcon style={styles.info} />} />}
      onPress={onNavigateToSpacePrivacy}
    />
    {!isSpaceBeingCreated && (
      <>
        <SettingsDivider />
        <SettingsRow
          title={i18n.t("Space Chat Notifications")}
          right={<SettingsRowRight additionalElement={<InfoIcon style={styles.info} />} />}
          onPress={onNavigateToSpaceChatNotifications}
        />
      </>
    )}
    <SettingsDivider />
    <SettingsRow
      title={i18n.t("Follow Space")}
      right={
        <Switch
          label={i18n.t("Follow Space")}
          value={isCurrentUserFollowingSpace}
          onValueChange={onChangeIsCurrentUserFollowingSpace}
        />
      }
    />
    <SettingsDivider fullWidth />
    <SettingsSectionHeader
      title={i18n.t("Receive notifications when people make important changes to the space")}
    />
  </ScrollView>
);

const { gridCellSize, smallBorderRadius } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.iOSSettingsBackground },
  color: {
    width: 3 * gridCellSize,
    height: 3 * gridCellSize,
    marginRight: 2 * gridCellSize,
    borderRadius: smallBorderRadius,
  },
  info: { width: 4 * gridCellSize, height: 4 * gridCellSize, marginRight: 2 * gridCellSize },
});
