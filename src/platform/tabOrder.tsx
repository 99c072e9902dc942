/** A column in which a browser's Tab key moves from bottom to top. Elsewhere, a normal view. */
export { View as ReverseTabOrder } from "react-native";

/** Makes a browser's Tab key skip a view. On Android, -1 would disable it for screen readers. */
export const skippedTabIndex = undefined;
