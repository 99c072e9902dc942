import { colors } from "@/components/common/tokens/colors";

/** Style of a screen's tab bar. `zIndex` keeps the content from covering the shadow of the bar. */
export const raisedBarStyle = {
  zIndex: 1,
  backgroundColor: colors.whiteTwoColor,
  boxShadow: "0 0 5px rgba(0, 0, 0, 0.5)",
} as const;
