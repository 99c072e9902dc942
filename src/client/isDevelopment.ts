/** Whether a developer runs this from the source; tests count as a release. */
export const isDevelopment = process.env.NODE_ENV === "development";
