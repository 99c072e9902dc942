import { Dimensions } from "react-native";
import { metrics } from "./metrics";

/** Width and height in points of a mascot in the middle of a screen. */
export const mascotSize = Math.min(0.4 * Dimensions.get("window").width, 50 * metrics.gridCellSize);
