import type { IncomingMessage, ServerResponse } from "node:http";
import { buffer } from "node:stream/consumers";

/** Keeps the files that people send, each under the name that "files/signature" gave it. */
export class Files {
  private readonly files = new Map<string, { readonly type: string; readonly content: Buffer }>();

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
      this.files.set(name, { type, content: await buffer(request) });
      response.end();
      return;
    }
    const file = this.files.get(name);
    response.writeHead(file ? 200 : 404, file && { "Content-Type": file.type });
    response.end(file?.content);
  }
}
