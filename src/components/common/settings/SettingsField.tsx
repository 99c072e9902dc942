import type { ComponentProps } from "react";
import { SettingsDivider } from "./SettingsDivider";
import { SettingsSectionHeader } from "./SettingsSectionHeader";
import { SettingsTextInput } from "./SettingsTextInput";

interface SettingsFieldProps extends ComponentProps<typeof SettingsTextInput> {
  readonly title: string;
}

/** A section of settings that is a single text. */
export const SettingsField = ({ title, ...input }: SettingsFieldProps) => (
  <>
    <SettingsSectionHeader title={title} />
    <SettingsDivider fullWidth />
    <SettingsTextInput {...input} label={title} />
    <SettingsDivider fullWidth />
  </>
);
