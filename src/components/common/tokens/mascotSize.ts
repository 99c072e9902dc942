import { Dimensions } from "react-native";
import { metrics } from "./metrics";

/** How wide and high a mascot is that has the middle of a screen to itself. */
export const mascotSize = Math.min(0.4 * Dimensions.get("window").width, 50 * metrics.gridCellSize);
