import type { IncomingMessage } from "node:http";
import { invalid, Refusal } from "./Refusal";
import type { Call } from "./routing";

const MEGABYTE = 1024 * 1024;

/** Reads the content of a request. Returns undefined if it is longer than allowed. */
export async function readContent(
  request: IncomingMessage,
  megabytes: number,
): Promise<Buffer | undefined> {
  const chunks: Buffer[] = [];
  let length = 0;
  // Read long requests to the end as well: while the client is sending, it reads no response.
  for await (const chunk of request as AsyncIterable<Buffer>) {
    length += chunk.length;
    if (length <= megabytes * MEGABYTE) chunks.push(chunk);
  }
  return length <= megabytes * MEGABYTE ? Buffer.concat(chunks) : undefined;
}

/** Parses the JSON object in a request's body. An empty body counts as an empty object. */
export async function readBody(request: IncomingMessage): Promise<Call["body"] | Refusal> {
  const content = await readContent(request, 1);
  if (!content) return new Refusal(413, "ERROR_TOO_LARGE");
  if (content.length === 0) return {};
  return parseJsonObject(content.toString("utf8")) ?? invalid();
}

/** Parses a JSON object. Refuses deep nesting, because `JSON.stringify` would fail on it later. */
export function parseJsonObject(json: string): Call["body"] | undefined {
  try {
    const value: unknown = JSON.parse(json);
    return isObject(value) && !isNestedDeeper(value, 50) ? value : undefined;
  } catch {
    return undefined;
  }
}

const isObject = (value: unknown): value is Call["body"] =>
  typeof value === "object" && value !== null;

const isNestedDeeper = (value: unknown, levels: number): boolean =>
  isObject(value) &&
  (levels === 0 || Object.values(value).some((inner) => isNestedDeeper(inner, levels - 1)));
