import { expo } from "../../app.json";

export const bundleId = expo.android.package;

/** A page is never installed. 0 means long ago, so the prompt to rate the app need not wait. */
export const getInstallationTime = async () => 0;
