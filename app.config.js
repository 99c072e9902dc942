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

/** What app.json says, and what the phones' own projects take from the settings. */
module.exports = ({ config }) => {
  const { iosGoogleClientId } = readSettings();
  // Google's page leads back into the app by the client's id, written backwards.
  const iosUrlScheme = iosGoogleClientId?.split(".").reverse().join(".");
  const googleSignIn = ["@react-native-google-signin/google-signin", { iosUrlScheme }];
  // Firebase's own settings. Without them an Android phone gets no push messages.
  const googleServicesFile = "./google-services.json";
  const hasFirebase = existsSync(join(__dirname, googleServicesFile));
  return {
    ...config,
    android: { ...config.android, ...(hasFirebase && { googleServicesFile }) },
    plugins: [...(config.plugins ?? []), ...(iosUrlScheme ? [googleSignIn] : [])],
  };
};
