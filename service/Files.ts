import type { IncomingMessage, ServerResponse } from "node:http";
import { readContent } from "./readBody";

/** Stores uploaded files in memory. "POST files/signature" chooses their names. */
export class Files {
  private readonly files = new Map<string, { readonly type: string; readonly content: Buffer }>();

  readonly put = (name: string, file: { readonly type: string; readonly content: Buffer }) =>
    void this.files.set(name, file);

  async handle(request: IncomingMessage, response: ServerResponse, url: URL) {
    // Thumbnails are requested as "?key=360x360_b/name". This service returns the full-size image.
    const name = (url.searchParams.get("key") ?? url.pathname).split("/").at(-1) ?? "";
    if (request.method === "PUT") {
      // All users who may read a file know its URL, but none of them may overwrite the file.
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
      // Otherwise, scripts in an uploaded page could use the session of the user who opens it.
      file && { "Content-Type": file.type, "Content-Security-Policy": "sandbox" },
    );
    response.end(file?.content);
  }
}
