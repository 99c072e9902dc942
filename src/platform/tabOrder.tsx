/** A column through which a browser's Tab key leads upwards. Phones read it from top to bottom. */
export { View as TabbedUpwards } from "react-native";

/** The `tabIndex` of what the Tab key passes over. With -1, Android's screen reader could not press it. */
export const passedOver = undefined;
