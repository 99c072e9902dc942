import { notFound } from "./Refusal";

/** Creates a link preview from the URL alone, without loading the page. */
export function createLinkPreview(link: string) {
  const url = URL.canParse(link) ? new URL(link) : undefined;
  if (!url || !/^https?:$/.test(url.protocol)) throw notFound();
  const publisher = url.hostname.replace(/^www\./, "");
  const name = url.pathname.split("/").filter(Boolean).at(-1);
  const words = decodeUrlPart(name ?? publisher)
    .replace(/\.\w+$/, "")
    .replace(/[-_+]+/g, " ")
    .trim();
  return {
    publisher,
    title: words.charAt(0).toUpperCase() + words.slice(1),
    description: `A page of ${publisher}`,
  };
}

function decodeUrlPart(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
