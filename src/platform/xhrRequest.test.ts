import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { xhrRequest } from "./xhrRequest";

/** The request underneath, as far as it is used; Node has none. */
class NodeXhr {
  readonly upload = {};
  responseText = "";
  onreadystatechange = () => {};
  onload = () => {};
  onloadend = () => {};
  private url = "";
  private readonly line = new AbortController();

  open(_method: string, url: string) {
    this.url = url;
  }
  async send() {
    try {
      const { body } = await fetch(this.url, { signal: this.line.signal });
      this.onreadystatechange();
      for await (const part of (body ?? []) as AsyncIterable<Uint8Array>) {
        this.responseText += Buffer.from(part).toString();
        this.onreadystatechange();
      }
      this.onload();
    } catch {}
    this.onloadend();
  }
  abort() {
    this.line.abort();
  }
}

const PATIENCE = 500; // on a busy machine, the first request alone may take 200

const server = createServer(({ url }, response) => {
  if (url === "/never") return;
  response.write("It takes");
  if (url === "/stalled") return;
  setTimeout(() => response.write(" its"), 0.7 * PATIENCE);
  setTimeout(() => response.end(" time"), 1.4 * PATIENCE);
});

beforeAll(async () => {
  Object.assign(globalThis, { XMLHttpRequest: NodeXhr });
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
});
afterAll(() => {
  server.close();
  server.closeAllConnections();
});

test("waits for an answer as long as it moves", async () => {
  const ask = (path: string) => {
    const { port } = server.address() as AddressInfo;
    const request = { method: "GET", headers: {}, credentials: "omit" } as const;
    return xhrRequest(`http://127.0.0.1:${port}${path}`, request, PATIENCE);
  };
  expect(await (await ask("/slow")).text()).toBe("It takes its time");
  await expect(ask("/stalled")).rejects.toThrow("does not answer");
  await expect(ask("/never")).rejects.toThrow("does not answer");
});
