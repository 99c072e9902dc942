import type { IncomingMessage, ServerResponse } from "node:http";
import { readContent } from "./readBody";

/** Keeps the files that people send, each under the name that "files/signature" gave it. */
export class Files {
  private readonly files = new Map<string, { readonly type: string; readonly content: Buffer }>();

  readonly put = (name: string, file: { readonly type: string; readonly content: Buffer }) =>
    void this.files.set(name, file);

  async handle(request: IncomingMessage, response: ServerResponse, url: URL) {
    // A thumbnail is asked for as "?key=360x360_b/name", and comes in the picture's own size.
    const name = (url.searchParams.get("key") ?? url.pathname).split("/").at(-1) ?? "";
    if (request.method === "PUT") {
      // Whoever may read a file knows its address, and must not put another in its place.
      if (this.files.has(name)) {
        response.writeHead(409).end();
        return;
      }
      const type = request.headers["content-type"] ?? "application/octet-stream";
      const content = await readContent(request, 100);
      if (content) this.put(name, { type, content });
      response.writeHead(content ? 200 : 413).end();
      return;
    }
    const file = this.files.get(name);
    response.writeHead(
      file ? 200 : 404,
      // Anybody may have written it: a page among these files must not act for whoever opens it.
      file && { "Content-Type": file.type, "Content-Security-Policy": "sandbox" },
    );
    response.end(file?.content);
  }
}
