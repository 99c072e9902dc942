import { Platform } from "react-native";

// Some libraries check React Native's version, and React Native's mock for Jest gives a wrong one.
Object.assign(Platform.constants.reactNativeVersion, { major: 0, minor: 86 });
