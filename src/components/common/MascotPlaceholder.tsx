import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Picture } from "./Picture";
import { Text } from "./Text";
import { colors } from "./tokens/colors";
import type { ImageAsset } from "./tokens/imageAssets";
import { mascotSize } from "./tokens/mascotSize";
import { metrics } from "./tokens/metrics";

interface MascotPlaceholderProps {
  readonly mascot: ImageAsset;
  readonly title: string;
  readonly subTitle: string;
  /** What leads on from here, such as a button. */
  readonly children?: ReactNode;
}

/** Fills a screen that has nothing to show, and says why. */
export const MascotPlaceholder = ({
  mascot,
  title,
  subTitle,
  children,
}: MascotPlaceholderProps) => (
  <View style={mascotPlaceholderStyles.container}>
    <Picture name={mascot} style={mascotPlaceholderStyles.mascot} />
    <View style={mascotPlaceholderStyles.textWrapper}>
      <Text accessibilityRole="header" style={mascotPlaceholderStyles.title}>
        {title}
      </Text>
      <Text style={mascotPlaceholderStyles.subTitle}>{subTitle}</Text>
      {children}
    </View>
  </View>
);

export const mascotPlaceholderStyles = StyleSheet.create({
  container: { flex: 1, width: "100%", alignItems: "center", justifyContent: "center" },
  /** Leaves the room to the texts where a keyboard takes most of it. */
  mascot: { flexShrink: 1, width: mascotSize, height: mascotSize },
  textWrapper: { width: "75%", gap: 2 * metrics.gridCellSize, alignItems: "center" },
  title: { color: colors.blueGreyColor, fontSize: metrics.largerFontSize, textAlign: "center" },
  subTitle: {
    maxWidth: "100%", // else a browser does not break a long name
    color: colors.blueGreyColor,
    fontSize: metrics.mediumFontSize,
    textAlign: "center",
  },
});
