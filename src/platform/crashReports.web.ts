export const crashReporter = null;
