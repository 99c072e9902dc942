import { Fragment } from "react";

// The library waits for the phone to tell it the insets.
export { Fragment as SafeAreaProvider };
export { View as SafeAreaView } from "react-native";
export const useSafeAreaInsets = () => ({ top: 0, right: 0, bottom: 0, left: 0 });
