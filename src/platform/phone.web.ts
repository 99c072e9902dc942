import type { PhonePlatform } from "./phone";

export type { PhonePlatform };

/** In a browser, the URL selects the variant: `?phone=android`, or iOS by default. */
export const phone: PhonePlatform =
  new URLSearchParams(window.location.search).get("phone") === "android" ? "android" : "ios";
