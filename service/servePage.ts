import { readFile } from "node:fs/promises";
import type { ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";

const contentTypes: Readonly<Record<string, string>> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".ico": "image/x-icon",
  ".ttf": "font/ttf",
  ".otf": "font/otf",
};

/** Titles of pages that the app links to. In production, the product's website has these pages. */
const sitePageTitles: Readonly<Record<string, string>> = {
  "/terms": "Terms and Conditions",
  "/privacy-policy": "Privacy Policy",
};

const createSitePage = (title: string) => `<!doctype html>
<html lang="en">
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <body style="margin: 24px; font: 16px/1.5 system-ui">
    <h1>${title}</h1>
    <p>This is the local service: the real text stands on the product's web site.</p>
  </body>
</html>
`;

/** Serves the files of the built app. A path without a file extension returns its HTML page. */
export async function servePage(folder: string, pathname: string, response: ServerResponse) {
  const title = sitePageTitles[pathname];
  if (title) {
    response.writeHead(200, { "Content-Type": "text/html; charset=utf-8" });
    response.end(createSitePage(title));
    return;
  }
  const name = normalize(decodeURIComponent(pathname)).replace(/^\/+/, "");
  const file = extname(name) ? name : "index.html";
  try {
    const content = await readFile(join(folder, file));
    response.writeHead(200, {
      "Content-Type": contentTypes[extname(file)] ?? "application/octet-stream",
      // Browsers may cache scripts, fonts and images forever: a changed file gets a new name.
      "Cache-Control": /^(_expo|assets)\//.test(file) ? "max-age=31536000, immutable" : "no-cache",
    });
    response.end(content);
  } catch {
    response.writeHead(404, { "Content-Type": "text/plain; charset=utf-8" });
    response.end("There is no such file. Has the app been built?");
  }
}
