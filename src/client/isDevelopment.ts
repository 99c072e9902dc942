/** Whether this is a development build. False in tests, which run the code of a release. */
export const isDevelopment = process.env.NODE_ENV === "development";
