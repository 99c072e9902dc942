import { colors } from "@/components/common/tokens/colors";

/** Style of the view around a screen's tabs. `zIndex` shows its shadow above the content. */
export const raisedBarStyle = {
  zIndex: 1,
  backgroundColor: colors.whiteTwoColor,
  boxShadow: "0 0 5px rgba(0, 0, 0, 0.5)",
} as const;
