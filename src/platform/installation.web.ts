import { expo } from "../../app.json";

export const bundleId = expo.android.package;

/** Returns a time long ago, so that the prompt to rate the app can appear at once. */
export const getInstallationTime = async () => 0;
