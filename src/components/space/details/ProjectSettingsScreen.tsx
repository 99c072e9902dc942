import { StyleSheet, View } from "react-native";
import { FieldLabel, LabelledInput } from "@/components/common/form/LabelledInput";
import { SettingsCard, SettingsCardScreen } from "@/components/common/settings/SettingsCard";
import { SpaceColorPicker } from "@/components/common/spaces/SpaceColorPicker";
import { SpacePrivacyOptions } from "@/components/common/spaces/SpacePrivacyOptions";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { withProjectSettings, type ProjectSettingsViewProps } from "./withProjectSettings";

/** Shows the name, purpose, colour and privacy of a space, and lets the user change them. */
export const ProjectSettingsScreen = withProjectSettings(ProjectSettingsView);

export function ProjectSettingsView({
  spaceNameInput,
  spaceNameInputValidationMessage,
  spacePurposeInput,
  spaceColor,
  onUpdateSpaceColor,
  isPrivate,
  onSetIsPrivate,
  isProjectEditable,
}: ProjectSettingsViewProps) {
  return (
    <SettingsCardScreen>
      <SettingsCard title={i18n.t("Details")}>
        <Text style={styles.note}>
          {i18n.t("Note that only Space manager can fully modify space settings.")}
        </Text>
        <LabelledInput
          {...spaceNameInput}
          label={i18n.t("Space name")}
          message={spaceNameInputValidationMessage}
          editable={isProjectEditable}
        />
        <LabelledInput
          {...spacePurposeInput}
          label={i18n.t("Purpose")}
          editable={isProjectEditable}
          multiline
        />
        <FieldLabel>{i18n.t("Color")}</FieldLabel>
        <SpaceColorPicker
          selectedColor={spaceColor}
          isDisabled={!isProjectEditable}
          onUpdateColor={onUpdateSpaceColor}
          containerStyle={styles.colors}
        />
      </SettingsCard>
      <SettingsCard title={i18n.t("Space privacy")}>
        <View style={styles.privacy}>
          <SpacePrivacyOptions
            isPrivate={isPrivate}
            isDisabled={!isProjectEditable}
            onSetIsPrivate={onSetIsPrivate}
          />
        </View>
      </SettingsCard>
    </SettingsCardScreen>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  note: {
    marginTop: 2 * gridCellSize,
    color: colors.blueGreyColor,
    fontSize: metrics.smallFontSize,
  },
  colors: { marginTop: 5 * gridCellSize },
  privacy: { marginTop: 2 * gridCellSize },
});
