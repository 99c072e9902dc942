import { Fragment } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { SettingsDivider } from "@/components/common/settings/SettingsDivider";
import { SettingsSectionHeader } from "@/components/common/settings/SettingsSectionHeader";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { ChoiceRow } from "./ChoiceRow";

interface SettingsChoiceScreenProps {
  readonly choices: readonly {
    readonly name: string;
    readonly description: string;
    readonly isSelected: boolean;
    readonly onPress: () => void;
  }[];
  readonly isProjectEditable: boolean;
  readonly isDisabled?: boolean;
}

/** Screen with a few choices. Each choice has a description. */
export const SettingsChoiceScreen = ({ choices, ...rights }: SettingsChoiceScreenProps) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.list}>
    {choices.map(({ name, description, ...choice }) => (
      <Fragment key={name}>
        <SettingsDivider fullWidth />
        <ChoiceRow {...choice} {...rights}>
          <Text style={styles.name}>{i18n.t(name)}</Text>
        </ChoiceRow>
        <SettingsSectionHeader title={i18n.t(description)} />
      </Fragment>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.iOSSettingsBackground },
  list: { paddingTop: 5 * metrics.gridCellSize },
  name: { flex: 1, color: colors.blackColor, fontSize: metrics.navTitleFontSize },
});
