import { loadAsync } from "expo-font";

/**
 * Loads two fonts that iOS can't find by itself, because the files contain other font names than
 * the app's styles use. The `expo-font` plugin in app.json installs all other fonts with the app.
 * If loading fails, texts use the system font.
 */
export const loadFonts = (): Promise<void> =>
  loadAsync({
    ArialRoundedMT: require("../../commonAssets/fonts/Nunito-Medium.ttf"),
    ArialRoundedMTBold: require("../../commonAssets/fonts/Nunito-ExtraBold.ttf"),
  });
