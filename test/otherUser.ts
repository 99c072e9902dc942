import { randomUUID } from "node:crypto";
import { WebSocket } from "ws";
import { idOf, PASSWORD } from "../service/scenarios";

/** Another user on another device, who sees only what the tested client sends to the service. */
export interface OtherUser {
  /** Calls the service and returns its response: `call("PATCH users/self", { locale: "pl" })`. */
  readonly call: (endpoint: string, body?: object) => Promise<ServiceResponse>;
  /** Sends a chat message and returns its ID. The default is the chat of the space "Website". */
  readonly write: (content: string, projectId?: string) => Promise<string>;
  /** Connects to the live feed. Received messages are added to `messages`. */
  readonly listen: () => Promise<{ messages: FeedMessage[]; close: () => void }>;
}

interface ServiceResponse {
  readonly status: string;
  readonly code: number;
  readonly message?: string;
  readonly response?: unknown;
}

interface FeedMessage {
  readonly type: string;
  readonly [name: string]: unknown;
}

export async function signIn(
  address: string,
  name: string,
  password = PASSWORD,
): Promise<OtherUser> {
  let cookie = "";
  const call: OtherUser["call"] = async (endpoint, body) => {
    const [method = "", path = ""] = endpoint.split(" ");
    const response = await fetch(`${address}/api/${path}`, {
      method,
      headers: { Cookie: cookie },
      body: body ? JSON.stringify(body) : null,
    });
    cookie = response.headers.getSetCookie()[0]?.split(";")[0] ?? cookie;
    return (await response.json()) as ServiceResponse;
  };
  const response = await call("POST authenticate/password", {
    login: `${name}@vendaro.test`,
    password,
    type: "cookie",
  });
  if (response.status !== "ok") throw new Error(response.message);

  const write: OtherUser["write"] = async (content, containerId = idOf("Website")) => {
    const id = randomUUID();
    await call(`PUT messages/${id}`, { containerType: "project", containerId, content });
    return id;
  };

  const listen: OtherUser["listen"] = async () => {
    const socket = new WebSocket(`${address.replace("http", "ws")}/feed`, { headers: { cookie } });
    const messages: FeedMessage[] = [];
    await new Promise<void>((welcomed, fail) => {
      socket.on("error", fail);
      socket.on("message", (text: Buffer) => {
        messages.push(JSON.parse(text.toString()) as FeedMessage);
        welcomed();
      });
    });
    return { messages, close: () => socket.close() };
  };
  return { call, write, listen };
}
