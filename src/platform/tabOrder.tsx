/** A column through which a browser's Tab key leads upwards. Phones read it from top to bottom. */
export { View as TabbedUpwards } from "react-native";
