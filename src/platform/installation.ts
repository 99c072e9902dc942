import { applicationId, getInstallationTimeAsync } from "expo-application";

/** ID of the app in the app store. */
export const bundleId = applicationId ?? "";

export const getInstallationTime = async () => (await getInstallationTimeAsync()).getTime();
