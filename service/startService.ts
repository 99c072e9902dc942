import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { resolve } from "node:path";
import { Api } from "./Api";
import { controlHandlers } from "./control";
import { Data } from "./Data";
import { Feed } from "./Feed";
import { Files } from "./Files";
import { readBody } from "./readBody";
import { Refusal } from "./Refusal";
import { scenarios } from "./scenarios";
import { servePage } from "./servePage";
import { Sessions } from "./Sessions";

const WEB_APP_FOLDER = resolve(__dirname, "../dist/web");

/** Starts the service, which only this computer can reach. Port 0 selects a free port. */
export async function startService(port: number, scenario = "demo") {
  const data = new Data();
  const sessions = new Sessions(data);
  const api = new Api(data, sessions);
  const feed = new Feed(data, sessions);
  const files = new Files();

  let address = "";

  const load = (name: string) => {
    const fill = scenarios[name];
    if (!fill) throw new Error(`There is no scenario "${name}"`);
    data.clear();
    fill(data, files, address);
  };

  /** Resets the service to the data of a scenario, and signs out all users. */
  const reset = (name: string) => {
    feed.disconnect();
    feed.setSilent(false);
    sessions.closeAll();
    api.faults.clear();
    api.requests = [];
    load(name);
  };

  const control = async (request: IncomingMessage, response: ServerResponse, name: string) => {
    const lever = controlHandlers[`${request.method} ${name}`];
    const answer = (status: number, value: unknown) => {
      response.writeHead(status, { "Content-Type": "application/json" });
      response.end(JSON.stringify(value ?? null));
    };
    if (!lever || isFromWebPage(request)) return answer(404, null);
    try {
      const order = await readBody(request);
      if (order instanceof Refusal) throw order;
      answer(200, lever({ api, feed, reset }, order));
    } catch (error) {
      answer(400, { message: String(error) });
    }
  };

  const server = createServer((request, response) => {
    allowLocalPages(request, response);
    if (request.method === "OPTIONS") {
      response.writeHead(204).end();
      return;
    }
    const url = parseRequestUrl(request);
    if (!url) {
      response.writeHead(400).end();
      return;
    }
    const [, area, name = ""] = url.pathname.split("/");
    const answered =
      area === "api"
        ? api.handle(request, response, url)
        : area === "control"
          ? control(request, response, name)
          : area === "files"
            ? files.handle(request, response, url)
            : servePage(WEB_APP_FOLDER, url.pathname, response);
    answered.catch((error: unknown) => {
      console.error(error);
      response.destroy();
    });
  });
  server.on("upgrade", (request, socket, head) => {
    if (request.url === "/feed") feed.connect(request, socket, head);
    else socket.destroy();
  });

  const listen = (at: number) =>
    new Promise<number>((done, fail) => {
      server.once("error", fail);
      server.listen(at, "127.0.0.1", () => {
        server.off("error", fail);
        done((server.address() as AddressInfo).port);
      });
    });
  const stop = async () => {
    feed.disconnect();
    server.closeAllConnections();
    await new Promise((done) => server.close(done));
  };

  const ownPort = await listen(port);
  sessions.port = ownPort;
  address = `http://localhost:${ownPort}`;
  load(scenario);
  return {
    address,
    /** Restarts the server, as for an update. All connections break, but no data is lost. */
    restart: async () => {
      await stop();
      await listen(ownPort);
    },
    close: async () => {
      await stop();
      feed.close();
    },
  };
}

/** Parses the URL of a request. Returns undefined if the URL is invalid. */
function parseRequestUrl({ url }: IncomingMessage): URL | undefined {
  try {
    const address = new URL(`http://localhost${url}`);
    decodeURIComponent(address.pathname);
    return address;
  } catch {
    return undefined;
  }
}

/** Lets pages from any local port read responses. In development, Expo serves the app from one. */
function allowLocalPages({ headers: { origin = "" } }: IncomingMessage, response: ServerResponse) {
  if (!/^http:\/\/localhost:\d+$/.test(origin)) return;
  response.setHeader("Access-Control-Allow-Origin", origin);
  response.setHeader("Access-Control-Allow-Credentials", "true");
  response.setHeader("Access-Control-Allow-Headers", "Content-Type");
  response.setHeader("Access-Control-Allow-Methods", "GET, POST, PUT, PATCH, DELETE");
}

/** Whether the request seems to come from a web page. Pages must not use `/control`. */
const isFromWebPage = ({ headers }: IncomingMessage) =>
  "origin" in headers || "sec-fetch-site" in headers || !headers.host?.startsWith("localhost:");
