import { applicationId, getInstallationTimeAsync } from "expo-application";

/** Under which the app stands in the phone's store. */
export const bundleId = applicationId ?? "";

export const getInstallationTime = async () => (await getInstallationTimeAsync()).getTime();
