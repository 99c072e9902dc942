import { useId, type ComponentProps } from "react";
import { SettingsDivider } from "./SettingsDivider";
import { SettingsSectionHeader } from "./SettingsSectionHeader";
import { SettingsTextInput } from "./SettingsTextInput";

interface SettingsFieldProps extends ComponentProps<typeof SettingsTextInput> {
  readonly title: string;
}

/** Settings section with a title and a single text field. */
export function SettingsField({ title, ...input }: SettingsFieldProps) {
  const titleId = useId();
  return (
    <>
      <SettingsSectionHeader title={title} titleId={titleId} />
      <SettingsDivider fullWidth />
      <SettingsTextInput {...input} label={title} labelId={titleId} />
      <SettingsDivider fullWidth />
    </>
  );
}
