import { ClientError } from "@/client/serviceErrors";

type PathValue = string | number | null | undefined;

/**
 * Builds a request path, and encodes each value as one segment. Throws an error for "." and "..",
 * which would change the path even if encoded. Ids in links and push messages may contain them.
 */
export function path(texts: TemplateStringsArray, ...values: readonly PathValue[]): string {
  return texts.reduce((start, text, place) => start + encodeSegment(values[place - 1]) + text);
}

function encodeSegment(value: PathValue): string {
  const text = String(value ?? "");
  if (text === "" || text === "." || text === "..") throw createInvalidPathError(text);
  try {
    return encodeURIComponent(text);
  } catch {
    throw createInvalidPathError(text);
  }
}

const createInvalidPathError = (text: string) =>
  new ClientError(400, "Bad Request", { code: 400, message: `Invalid path segment: "${text}"` });
