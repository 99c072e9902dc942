/** The local service also serves the page, except in development, where Expo does. */
export const localServiceUrl =
  process.env.NODE_ENV === "development" ? "http://localhost:8090" : window.location.origin;
