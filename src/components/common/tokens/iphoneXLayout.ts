import { Dimensions, Platform } from "react-native";
import { isIPhone } from "@/platform/platformInfo";

export const iphoneXTopMargin = 44;
export const iphoneXBottomMargin = 34;
export const iphoneXHeightMargin = iphoneXTopMargin + iphoneXBottomMargin;

const isTabletOrTv = Platform.OS === "ios" && (Platform.isPad || Platform.isTV);

/**
 * Whether this is an iPhone of the first two sizes that had a notch. Most later ones differ: the
 * margins of a view come from the safe-area insets.
 */
export function isIphoneX(): boolean {
  if (!isIPhone || isTabletOrTv) return false;
  const { height, width } = Dimensions.get("window");
  return [height, width].some((side) => side === 812 || side === 896);
}
