import { useWindowDimensions } from "react-native";

/** Rows and headers are all equally high, so that the list knows where each stands before it is drawn. */
export const useRowHeight = () => 46 * Math.max(1, useWindowDimensions().fontScale);
