import { Dimensions, Platform } from "react-native";
import { isIOS } from "@/platform/platformInfo";

export const iphoneXTopMargin = 44;
export const iphoneXBottomMargin = 34;
export const iphoneXHeightMargin = iphoneXTopMargin + iphoneXBottomMargin;

const isTabletOrTv = Platform.OS === "ios" && (Platform.isPad || Platform.isTV);

/**
 * Whether the device is an iPhone with the screen size of the first models with a notch. Most later
 * models have other sizes, so use the safe-area insets for margins.
 */
export function isIphoneX(): boolean {
  if (!isIOS || isTabletOrTv) return false;
  const { height, width } = Dimensions.get("window");
  return [height, width].some((side) => side === 812 || side === 896);
}
