export const bundleId = "com.vendaro.mobile";

export const getInstallationTime = async () => 0;
