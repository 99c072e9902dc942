import { Switch } from "react-native";

export interface SwitchIndicatorProps {
  readonly isOn: boolean;
  readonly isDisabled: boolean;
  readonly thumbColor: string;
  readonly trackColor: string;
}

/** The system's switch, used only to show a state. The view around it handles presses. */
export const SwitchIndicator = ({
  isOn,
  isDisabled,
  thumbColor,
  trackColor,
}: SwitchIndicatorProps) => (
  <Switch
    value={isOn}
    disabled={isDisabled}
    thumbColor={thumbColor}
    trackColor={{ false: trackColor, true: trackColor }}
    ios_backgroundColor={trackColor}
  />
);
