import { useWindowDimensions } from "react-native";

/** Returns the height of each row and header. The list calculates their positions from it. */
export const useRowHeight = () => 46 * Math.max(1, useWindowDimensions().fontScale);
