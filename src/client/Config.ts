import { localServiceAddress } from "@/platform/localService";
import { settings } from "@/platform/settings";
import { isDevelopment } from "./isDevelopment";

export interface Config {
  /** The REST interface, without a "/" at the end. */
  readonly restApiUri: string;
  readonly activityFeedUri: string;
  /** Read by nobody: the feed tries again as soon as a ping is overdue. */
  readonly activityFeedReconnectionDelay: number;
  /** Put before "360x360_b/" and a picture's file name, it is the address of the thumbnail. */
  readonly amazonResizeUrl: string;
  /** The product's web site, without a "/" at the end. */
  readonly landingPageUrl: string;
  /** Links to this host, that of the web client, open in the app. */
  readonly webAppHost: string;
  /** Where people talk with the product's support, on a messenger service. */
  readonly supportPageUrl: string;
  readonly supportEmail: string;
  /** The app's page in the App Store, where people on iPhones rate it. */
  readonly appStoreUrl?: string;
  readonly isTrackingEnabled: boolean;
  readonly googleClientId?: string;
  readonly iosGoogleClientId?: string;
  readonly sentryDSN?: string;
  readonly customerMessagingPlatformApiKey?: string;
  /** Push messages. */
  readonly fcm?: { readonly androidChannelId?: string; readonly androidChannelName?: string };
}

/** The settings for a local service. */
export const configFor = (address: string): Config => ({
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

const given = (settings ?? {}) as Partial<Config>;

/** What a build does without a setting. */
const consequences: Readonly<Partial<Record<keyof Config, string>>> = {
  restApiUri: "the local service answers",
  activityFeedUri: "the local service tells of changes",
  amazonResizeUrl: "the local service gives the thumbnails",
  landingPageUrl: "the local service shows the terms",
  webAppHost: "links to the web client open in a browser",
  supportPageUrl: "the support page can't be reached",
  supportEmail: "nobody reads the e-mails to support",
  appStoreUrl: "nobody can rate the app on an iPhone",
  googleClientId: "nobody can sign in with Google",
  iosGoogleClientId: "nobody can sign in with Google on an iPhone",
  sentryDSN: "crashes are not reported",
  fcm: "there are no push messages",
};

function nameMissingSettings() {
  const missing = Object.entries(consequences).filter(([name]) => !(name in given));
  const lines = missing.map(([name, consequence]) => `\n  ${name}: ${consequence}`);
  if (lines.length > 0) {
    console.info(`Missing in settings.json (settings.example.json shows all):${lines.join("")}`);
  }
}

/** A phone's release neither falls back on the local service nor talks in the clear. */
function refuseUnsafeSettings() {
  for (const name of [
    "restApiUri",
    "activityFeedUri",
    "amazonResizeUrl",
    "landingPageUrl",
  ] as const) {
    if (!/^(https|wss):/.test(given[name] ?? "")) {
      throw new Error(`A release needs a settings.json with a secure address as ${name}`);
    }
  }
}

export const productionConfig: Config = { ...configFor(localServiceAddress), ...given };

declare global {
  /** Settings that take the place of the built-in ones, whole. */
  var __kx3_config: Config | undefined;
}

export function chooseConfig(): Config {
  if (globalThis.__kx3_config) return globalThis.__kx3_config;
  if (isDevelopment) nameMissingSettings();
  // A page comes from the local service, which can stand in for all that its settings lack.
  else if (process.env.EXPO_OS !== "web") refuseUnsafeSettings();
  return productionConfig;
}
