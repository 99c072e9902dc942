import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { sendRequest as sendFromPhone } from "./http";
import { sendRequest as sendFromPage } from "./http.web";

jest.mock("react-native", () => ({}));

/** The phone's request, as far as it is used; Node has none. */
class NodeXhr {
  static readonly HEADERS_RECEIVED = 2;
  readonly upload = {};
  readyState = 0;
  responseText = "";
  onreadystatechange = () => {};
  onload = () => {};
  private url = "";
  private readonly line = new AbortController();

  open(_method: string, url: string) {
    this.url = url;
  }
  async send() {
    const answer = await fetch(this.url, { signal: this.line.signal }).catch(() => null);
    if (!answer) return;
    this.readyState = 2;
    this.onreadystatechange();
    this.responseText = await answer.text();
    this.readyState = 4;
    this.onreadystatechange();
    this.onload();
  }
  abort() {
    this.line.abort();
  }
}

const PATIENCE = 500; // on a busy machine, the first request alone may take 200

const server = createServer(({ url }, response) => {
  if (url !== "/slow") return;
  response.write("It takes");
  setTimeout(() => response.end(" its time"), 2 * PATIENCE);
});

beforeAll(async () => {
  Object.assign(globalThis, { XMLHttpRequest: NodeXhr });
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
});
afterAll(() => {
  server.close();
  server.closeAllConnections();
});

test.each([
  ["phone", sendFromPhone],
  ["page", sendFromPage],
])(
  "a %s waits for the end of an answer, but not for ever for its beginning",
  async (_name, send) => {
    const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
    const request = { method: "GET", headers: {}, credentials: "omit" } as const;
    const answer = await send(`${address}/slow`, request, PATIENCE);
    expect(await answer.text()).toBe("It takes its time");
    await expect(send(`${address}/never`, request, PATIENCE)).rejects.toThrow("does not answer");
  },
);
