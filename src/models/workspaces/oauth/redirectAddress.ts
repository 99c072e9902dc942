import { formatUrl, type Query } from "@/client/formatUrl";

/**
 * The address to which a page may send the person, with more in its query. An answer names it, and
 * some addresses would run as a script of the page.
 */
export function redirectAddress(address: unknown, query: Query = {}): string {
  // Browsers read over blanks and control characters, also within the name of the scheme.
  const scheme = /^[^:]*:/.exec(String(address).replace(/[\s\p{Cc}]/gu, ""))?.[0].toLowerCase();
  if (typeof address !== "string" || !scheme || scripts.includes(scheme)) {
    throw new Error("The service sent the person to no address");
  }
  const [page = "", ...fragment] = address.split("#");
  const added = formatUrl("", query);
  const extended = page.includes("?") ? page + added.replace("?", "&") : page + added;
  return [extended, ...fragment].join("#");
}

const scripts = ["javascript:", "data:", "vbscript:"];
