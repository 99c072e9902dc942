import { loadAsync } from "expo-font";

/**
 * Makes the fonts ready; where that fails, texts show in the phone's own font. The app package holds
 * them (the plugin "expo-font" in app.json) and the phones find them by name. Only an iPhone has to
 * be told of these two, for which files of another name stand in.
 */
export const loadFonts = (): Promise<void> =>
  loadAsync({
    ArialRoundedMT: require("../../commonAssets/fonts/Nunito-Medium.ttf"),
    ArialRoundedMTBold: require("../../commonAssets/fonts/Nunito-ExtraBold.ttf"),
  });
