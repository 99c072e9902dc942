import { Platform } from "react-native";

// Libraries go by the version of React Native, and the phone in tests names one that does not exist.
Object.assign(Platform.constants.reactNativeVersion, { major: 0, minor: 86 });
