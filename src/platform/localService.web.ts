/** The local service hands out the page, on whatever port it was given. In development, Expo does. */
export const localServiceAddress =
  process.env.NODE_ENV === "development" ? "http://localhost:8090" : window.location.origin;
