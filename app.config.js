const { existsSync, readFileSync } = require("node:fs");
const { join } = require("node:path");

const file = join(__dirname, "settings.json");

function readSettings() {
  if (!existsSync(file)) return {};
  try {
    return JSON.parse(readFileSync(file, "utf8"));
  } catch (error) {
    throw new Error(`settings.json can't be read: ${error.message}`);
  }
}

/** Adds options to app.json that depend on settings.json and on other local files. */
module.exports = ({ config }) => {
  const { iosGoogleClientId } = readSettings();
  // After sign-in, Google's page returns to the app by this URL scheme: the reversed client id.
  const iosUrlScheme = iosGoogleClientId?.split(".").reverse().join(".");
  const googleSignIn = ["@react-native-google-signin/google-signin", { iosUrlScheme }];
  // Firebase's configuration. Without this file, the app gets no push messages on Android.
  const googleServicesFile = "./google-services.json";
  const hasFirebase = existsSync(join(__dirname, googleServicesFile));
  return {
    ...config,
    android: { ...config.android, ...(hasFirebase && { googleServicesFile }) },
    plugins: [...(config.plugins ?? []), ...(iosUrlScheme ? [googleSignIn] : [])],
  };
};
