import { useWindowDimensions } from "react-native";

/** Height of all rows and headers. The list needs equal heights to calculate positions. */
export const useRowHeight = () => 46 * Math.max(1, useWindowDimensions().fontScale);
