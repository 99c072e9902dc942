// The real library renders nothing until a device reports its safe area.
export { View as SafeAreaProvider, View as SafeAreaView } from "react-native";
export const initialWindowMetrics = null;
export const useSafeAreaInsets = () => ({ top: 0, right: 0, bottom: 0, left: 0 });
