import { ClientError } from "@/client/serviceErrors";

type PathValue = string | number | null | undefined;

/**
 * Builds a request's path, each value as one encoded segment of it. Ids also come from links and
 * push messages: URL parsers fold "." and ".." away even when encoded, so a value that could lead
 * to another path is refused.
 */
export function path(texts: TemplateStringsArray, ...values: readonly PathValue[]): string {
  return texts.reduce((start, text, place) => start + segmentOf(values[place - 1]) + text);
}

function segmentOf(value: PathValue): string {
  const text = String(value ?? "");
  if (text === "" || text === "." || text === "..") throw refusal(text);
  try {
    return encodeURIComponent(text);
  } catch {
    throw refusal(text);
  }
}

const refusal = (text: string) =>
  new ClientError(400, "Bad Request", { code: 400, message: `Not a part of a path: "${text}"` });
