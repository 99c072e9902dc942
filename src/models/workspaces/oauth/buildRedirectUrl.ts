import { formatUrl, type Query } from "@/client/formatUrl";

/**
 * Checks a URL from a response, and adds parameters to it. Throws an error for URLs such as
 * "javascript:…", because the page would run them as a script.
 */
export function buildRedirectUrl(address: unknown, query: Query = {}): string {
  // Browsers ignore spaces and control characters, so they would run "java script:" as a script.
  const scheme = /^[^:]*:/.exec(String(address).replace(/[\s\p{Cc}]/gu, ""))?.[0].toLowerCase();
  if (typeof address !== "string" || !scheme || scriptSchemes.includes(scheme)) {
    throw new Error("The service sent the person to no address");
  }
  const [page = "", ...fragment] = address.split("#");
  const added = formatUrl("", query);
  const extended = page.includes("?") ? page + added.replace("?", "&") : page + added;
  return [extended, ...fragment].join("#");
}

const scriptSchemes = ["javascript:", "data:", "vbscript:"];
