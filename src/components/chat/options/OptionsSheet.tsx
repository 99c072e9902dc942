import type { ComponentType, ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet } from "react-native";
import type { IconProps } from "@/components/common/icons/createIcon";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { getAnnouncedRole } from "@/platform/announcedRole";

/** White panel that contains the options of an action sheet. Show it in a `Modal`. */
export const OptionsSheet = ({ children }: { readonly children: ReactNode }) => (
  <ScrollView
    role="menu"
    alwaysBounceVertical={false}
    style={styles.sheet}
    contentContainerStyle={styles.options}
  >
    {children}
  </ScrollView>
);

interface OptionProps {
  readonly text: string;
  readonly icon: ComponentType<IconProps>;
  /** Whether the option deletes something. It then has a warning colour. */
  readonly isDestructive?: boolean;
  readonly onPress: () => void;
}

export function Option({ text, icon: Icon, isDestructive = false, onPress }: OptionProps) {
  const color = isDestructive ? colors.coralPinkTwoColor : colors.blueGreyColor;
  return (
    <Pressable
      role={getAnnouncedRole("menuitem")}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.option, pressed && styles.pressed]}
    >
      <Icon color={color} style={styles.icon} />
      <Text style={[styles.text, { color }]}>{text}</Text>
    </Pressable>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 0,
    marginHorizontal: 2 * gridCellSize,
    borderRadius: metrics.defaultBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  options: { padding: 2 * gridCellSize },
  option: {
    minHeight: minTouchHeight,
    flexDirection: "row",
    alignItems: "center",
    gap: 4 * gridCellSize,
  },
  pressed: { backgroundColor: colors.whiteColor },
  icon: { width: 25, height: 25 },
  text: { flexShrink: 1, fontSize: metrics.mediumFontSize },
});
