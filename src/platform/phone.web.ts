import type { Phone } from "./phone";

export type { Phone };

/** In a browser, the URL selects the variant: `?phone=android`, or iOS by default. */
export const phone: Phone =
  new URLSearchParams(window.location.search).get("phone") === "android" ? "android" : "ios";
