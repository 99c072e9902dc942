import type { ReactNode } from "react";
import { StyleSheet, TextInput, View, type TextInputProps } from "react-native";
import { AlertText } from "@/components/common/AlertText";
import { SpaceColorPicker } from "@/components/common/spaces/SpaceColorPicker";
import { SpacePrivacyOptions } from "@/components/common/spaces/SpacePrivacyOptions";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { touchHeight } from "@/components/common/touch";
import { i18n } from "@/i18n/i18nSetup";
import { KeyboardScrollView } from "@/platform/keyboard";
import { withProjectSettings, type ProjectSettingsViewProps } from "./withProjectSettings";

/** What a space is called, is for and looks like, and who sees it. */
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
    <KeyboardScrollView
      keyboardShouldPersistTaps="handled"
      bottomOffset={10 * gridCellSize}
      style={styles.screen}
      contentContainerStyle={styles.sections}
    >
      <Section title={i18n.t("Details")}>
        <Text style={styles.note}>
          {i18n.t("Note that only Space manager can fully modify space settings.")}
        </Text>
        <Field
          {...spaceNameInput}
          label={i18n.t("Space name")}
          message={spaceNameInputValidationMessage}
          editable={isProjectEditable}
        />
        <Field
          {...spacePurposeInput}
          label={i18n.t("Purpose")}
          editable={isProjectEditable}
          multiline
        />
        <Text style={styles.label}>{i18n.t("Color")}</Text>
        <SpaceColorPicker
          selectedColor={spaceColor}
          isDisabled={!isProjectEditable}
          onUpdateColor={onUpdateSpaceColor}
          containerStyle={styles.colors}
        />
      </Section>
      <Section title={i18n.t("Space privacy")}>
        <SpacePrivacyOptions
          isPrivate={isPrivate}
          isDisabled={!isProjectEditable}
          onSetIsPrivate={onSetIsPrivate}
        />
      </Section>
    </KeyboardScrollView>
  );
}

interface SectionProps {
  readonly title: string;
  readonly children: ReactNode;
}

const Section = ({ title, children }: SectionProps) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

interface FieldProps extends TextInputProps {
  readonly label: string;
  readonly message?: string | null;
}

const Field = ({ label, message, ...input }: FieldProps) => (
  <>
    <Text style={styles.label}>{label}</Text>
    <TextInput {...input} aria-label={label} style={[styles.input, message && styles.refused]} />
    {message ? <AlertText style={styles.message}>{message}</AlertText> : null}
  </>
);

const { gridCellSize, largeBorderRadius, mediumFontSize, normalFontSize, smallFontSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightGreyColor },
  sections: { gap: 2 * gridCellSize, padding: 2 * gridCellSize },
  section: {
    padding: 4 * gridCellSize,
    borderRadius: largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  title: {
    marginBottom: 2 * gridCellSize,
    color: colors.darkGreyBlueColor,
    fontSize: metrics.headingFontSize,
  },
  note: { color: colors.blueGreyColor, fontSize: smallFontSize },
  label: {
    marginTop: 4 * gridCellSize,
    marginBottom: gridCellSize,
    color: colors.blueGreyColor,
    fontSize: normalFontSize,
  },
  input: {
    minHeight: touchHeight,
    padding: 2 * gridCellSize,
    borderWidth: 1,
    borderColor: colors.whiteColor,
    borderRadius: largeBorderRadius,
    color: colors.darkTwoColor,
    fontFamily: metrics.defaultFontFamily,
    fontSize: mediumFontSize,
  },
  refused: { borderColor: colors.coralPinkTwoColor },
  message: { marginTop: gridCellSize, color: colors.coralPinkTwoColor, fontSize: smallFontSize },
  colors: { marginTop: 5 * gridCellSize },
});
