import { localServiceAddress } from "../platform/localService";

export interface Config {
  readonly restApiUri: string;
  readonly activityFeedUri: string;
  readonly activityFeedReconnectionDelay: number;
  readonly isTrackingEnabled: boolean;
}

export const productionConfig: Config = {
  restApiUri: `${localServiceAddress}/api`,
  activityFeedUri: `${localServiceAddress.replace(/^http/, "ws")}/feed`,
  activityFeedReconnectionDelay: 5000,
  isTrackingEnabled: true,
};

declare global {
  /** Settings that take the place of the built-in ones, whole. */
  var __kx3_config: Config | undefined;
}

export const chooseConfig = (): Config => globalThis.__kx3_config ?? productionConfig;
