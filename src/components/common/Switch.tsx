import { Pressable, View } from "react-native";
import { SwitchIndicator } from "@/platform/switchIndicator";
import { colors } from "./tokens/colors";
import { getHitSlop } from "./touchArea";

interface SwitchProps {
  /** Name for screen readers. Pass the text that is visible beside the switch. */
  readonly label: string;
  readonly value: boolean;
  readonly onValueChange: (value: boolean) => void;
  readonly isDisabled?: boolean;
  readonly thumbColor?: string;
  readonly trackColor?: string;
}

export const Switch = ({
  label,
  value,
  onValueChange,
  isDisabled = false,
  thumbColor = value ? colors.wisteriaColor : colors.cloudyBlueColor,
  trackColor = value ? colors.wisteria50Color : colors.cloudyBlue50Color,
}: SwitchProps) => (
  <Pressable
    role="switch"
    aria-label={label}
    aria-checked={value}
    disabled={isDisabled}
    hitSlop={getHitSlop(MIN_SWITCH_HEIGHT)}
    onPress={() => onValueChange(!value)}
  >
    {/* The system's switch is too small to tap, so the `Pressable` handles all presses. */}
    <View aria-hidden style={{ pointerEvents: "none" }}>
      <SwitchIndicator
        isOn={value}
        isDisabled={isDisabled}
        thumbColor={thumbColor}
        trackColor={trackColor}
      />
    </View>
  </Pressable>
);

/** Height of Android's switch in points. The switches of other platforms are higher. */
const MIN_SWITCH_HEIGHT = 27;
