import { Pressable, View } from "react-native";
import { SwitchPicture } from "@/platform/switchPicture";
import { colors } from "./tokens/colors";
import { touchSlop } from "./touch";

interface SwitchProps {
  /** For screen readers: the text that stands beside it. */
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
    hitSlop={touchSlop(lowestSwitch)}
    onPress={() => onValueChange(!value)}
  >
    {/* The phone's switch is lower than a finger needs, and takes no presses beside it. */}
    <View aria-hidden style={{ pointerEvents: "none" }}>
      <SwitchPicture
        isOn={value}
        isDisabled={isDisabled}
        thumbColor={thumbColor}
        trackColor={trackColor}
      />
    </View>
  </Pressable>
);

/** Android's, in points. */
const lowestSwitch = 27;
