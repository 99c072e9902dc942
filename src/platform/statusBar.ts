export { setStatusBarHidden } from "expo-status-bar";
