/** A column in which a browser's Tab key moves from bottom to top. Elsewhere, a normal view. */
export { View as ReverseTabOrder } from "react-native";

/** A `tabIndex` that the Tab key skips in a browser. With -1, TalkBack could not press the view. */
export const skippedTabIndex = undefined;
