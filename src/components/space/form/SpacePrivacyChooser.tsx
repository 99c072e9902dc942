import { i18mark } from "@/i18n/i18nSetup";
import { SettingsChoiceScreen } from "./SettingsChoiceScreen";

interface SpacePrivacyChooserProps {
  readonly isSpacePrivate: boolean;
  readonly isProjectEditable?: boolean;
  readonly onSetSpaceIsPublic: () => void;
  readonly onSetSpaceIsPrivate: () => void;
}

export const SpacePrivacyChooser = ({
  isSpacePrivate,
  isProjectEditable = true,
  onSetSpaceIsPublic,
  onSetSpaceIsPrivate,
}: SpacePrivacyChooserProps) => (
  <SettingsChoiceScreen
    isProjectEditable={isProjectEditable}
    choices={[
      {
        name: i18mark("Public to team"),
        description: i18mark(
          "Space is visible to your all team members. Only people added to the space can edit it.",
        ),
        isSelected: !isSpacePrivate,
        onPress: onSetSpaceIsPublic,
      },
      {
        name: i18mark("Private"),
        description: i18mark(
          "Space is private. Only people added to the space can view and edit it.",
        ),
        isSelected: isSpacePrivate,
        onPress: onSetSpaceIsPrivate,
      },
    ]}
  />
);
