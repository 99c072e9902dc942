import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { AppImage } from "./AppImage";
import { Text } from "./Text";
import { colors } from "./tokens/colors";
import type { ImageAsset } from "./tokens/imageAssets";
import { mascotSize } from "./tokens/mascotSize";
import { metrics } from "./tokens/metrics";

interface MascotPlaceholderProps {
  readonly mascot: ImageAsset;
  readonly title: string;
  readonly subTitle: string;
  /** Elements below the texts, such as a button. */
  readonly children?: ReactNode;
}

/** Shows a mascot and an explanation on a screen that has no content. */
export const MascotPlaceholder = ({
  mascot,
  title,
  subTitle,
  children,
}: MascotPlaceholderProps) => (
  <View style={mascotPlaceholderStyles.container}>
    <AppImage name={mascot} style={mascotPlaceholderStyles.mascot} />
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
  /** Shrinks when the keyboard is open, so that there is enough room for the texts. */
  mascot: { flexShrink: 1, width: mascotSize, height: mascotSize },
  textWrapper: { width: "75%", gap: 2 * metrics.gridCellSize, alignItems: "center" },
  title: { color: colors.blueGreyColor, fontSize: metrics.largerFontSize, textAlign: "center" },
  subTitle: {
    maxWidth: "100%", // otherwise a browser does not wrap long names
    color: colors.blueGreyColor,
    fontSize: metrics.mediumFontSize,
    textAlign: "center",
  },
});
