import { colors } from "@/components/common/tokens/colors";

/** Around the tabs below a header: lets their shadow fall on what comes below. */
export const raisedBar = {
  zIndex: 1,
  backgroundColor: colors.whiteTwoColor,
  boxShadow: "0 0 5px rgba(0, 0, 0, 0.5)",
} as const;
