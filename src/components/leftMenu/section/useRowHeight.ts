import { useWindowDimensions } from "react-native";

/** Returns the height of all rows and headers. The list calculates their positions from it. */
export const useRowHeight = () => 46 * Math.max(1, useWindowDimensions().fontScale);
