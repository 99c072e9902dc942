import type { FunctionComponent, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { IconProps } from "@/components/common/icons/createIcon";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";

interface CardSectionProps {
  readonly Icon: FunctionComponent<IconProps>;
  readonly title: string;
  readonly children: ReactNode;
}

export const CardSection = ({ Icon, title, children }: CardSectionProps) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <Icon color={colors.cloudyBlueColor} style={styles.icon} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    </View>
    {children}
  </View>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  section: { paddingHorizontal: 4 * gridCellSize, paddingVertical: 2 * gridCellSize },
  heading: {
    flexDirection: "row",
    alignItems: "center",
    gap: 2 * gridCellSize,
    marginBottom: 2 * gridCellSize,
  },
  icon: { width: 5 * gridCellSize, height: 5 * gridCellSize },
  title: { color: colors.cloudyBlueColor, fontSize: metrics.mediumFontSize },
});
