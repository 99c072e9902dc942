import { localServiceUrl } from "@/platform/localService";
import { settings } from "@/platform/settings";
import { isDevelopment } from "./isDevelopment";

export interface Config {
  /** Base URL of the REST API, without a "/" at the end. */
  readonly restApiUri: string;
  readonly activityFeedUri: string;
  /** Unused: the feed reconnects as soon as a ping is overdue. */
  readonly activityFeedReconnectionDelay: number;
  /** Start of all thumbnail URLs. "360x360_b/" and the file name of the image follow. */
  readonly amazonResizeUrl: string;
  /** URL of the product's website, without a "/" at the end. */
  readonly landingPageUrl: string;
  /** Host name of the web client. Links to this host open in the app. */
  readonly webAppHost: string;
  /** Web page where users can chat with the support team. */
  readonly supportPageUrl: string;
  readonly supportEmail: string;
  /** URL of the app in the App Store, where users on iOS can rate it. */
  readonly appStoreUrl?: string;
  readonly isTrackingEnabled: boolean;
  readonly googleClientId?: string;
  readonly iosGoogleClientId?: string;
  readonly sentryDSN?: string;
  readonly customerMessagingPlatformApiKey?: string;
  /** Settings for push messages. Without them, the app receives none. */
  readonly fcm?: { readonly androidChannelId?: string; readonly androidChannelName?: string };
}

/** Returns the settings for a local service at this URL. */
export const createLocalServiceConfig = (address: string): Config => ({
  restApiUri: `${address}/api`,
  activityFeedUri: `${address.replace(/^http/, "ws")}/feed`,
  activityFeedReconnectionDelay: 5000,
  amazonResizeUrl: `${address}/files?key=`,
  landingPageUrl: address,
  webAppHost: address.replace(/^.*\/\//, ""),
  supportPageUrl: "https://vendaro.test/support",
  supportEmail: "support@vendaro.test",
  isTrackingEnabled: true,
});

const configuredSettings = (settings ?? {}) as Partial<Config>;

/** Consequence of each missing setting, which a development build prints when it starts. */
const missingSettingEffects: Readonly<Partial<Record<keyof Config, string>>> = {
  restApiUri: "the app connects to the local service",
  activityFeedUri: "live updates come from the local service",
  amazonResizeUrl: "thumbnails come from the local service",
  landingPageUrl: "the terms are loaded from the local service",
  webAppHost: "links to the web client open in a browser",
  supportPageUrl: "the support page can't be opened",
  supportEmail: "emails to the support team are not delivered",
  appStoreUrl: "users can't rate the app on iOS",
  googleClientId: "users can't sign in with Google",
  iosGoogleClientId: "users can't sign in with Google on iOS",
  sentryDSN: "crashes are not reported",
  fcm: "the app receives no push messages",
};

function logMissingSettings() {
  const missing = Object.entries(missingSettingEffects).filter(
    ([name]) => !(name in configuredSettings),
  );
  const lines = missing.map(([name, consequence]) => `\n  ${name}: ${consequence}`);
  if (lines.length > 0) {
    console.info(`Missing in settings.json (settings.example.json shows all):${lines.join("")}`);
  }
}

/** Throws if a release would use the local service, or send data without encryption. */
function assertSafeSettings() {
  for (const name of [
    "restApiUri",
    "activityFeedUri",
    "amazonResizeUrl",
    "landingPageUrl",
  ] as const) {
    if (!/^(https|wss):/.test(configuredSettings[name] ?? "")) {
      throw new Error(`A release needs a settings.json with a secure URL as ${name}`);
    }
  }
}

export const productionConfig: Config = {
  ...createLocalServiceConfig(localServiceUrl),
  ...configuredSettings,
};

declare global {
  /** If set before the app starts, replaces all other settings. */
  var __kx3_config: Config | undefined;
}

export function chooseConfig(): Config {
  if (globalThis.__kx3_config) return globalThis.__kx3_config;
  if (isDevelopment) logMissingSettings();
  // In a browser, missing settings are safe: the defaults refer to the service of the page.
  else if (process.env.EXPO_OS !== "web") assertSafeSettings();
  return productionConfig;
}
