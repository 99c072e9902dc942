import type { Phone } from "./phone";

export type { Phone };

/** In a browser the address chooses: `?phone=android`, or else the iPhone. */
export const phone: Phone =
  new URLSearchParams(window.location.search).get("phone") === "android" ? "android" : "ios";
