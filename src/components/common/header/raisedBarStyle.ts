import { colors } from "@/components/common/tokens/colors";

/** Style of the bar with a screen's tabs. `zIndex` keeps the content from covering its shadow. */
export const raisedBarStyle = {
  zIndex: 1,
  backgroundColor: colors.whiteTwoColor,
  boxShadow: "0 0 5px rgba(0, 0, 0, 0.5)",
} as const;
