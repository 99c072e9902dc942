import { expo } from "../../app.json";

export const bundleId = expo.android.package;

/** A page is never installed: it counts as an old acquaintance. */
export const getInstallationTime = async () => 0;
