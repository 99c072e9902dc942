export const crashReports = null;
