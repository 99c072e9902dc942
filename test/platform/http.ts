import type { HttpAnswer, HttpRequest } from "@/platform/http";

export type { HttpAnswer, HttpRequest };

// Store the cookies here, because Node's `fetch` does not store them as a device does.
const cookies = new Map<string, string>();

export const cookieHeader = () => [...cookies].map((cookie) => cookie.join("=")).join("; ");

export async function sendRequest(
  url: string,
  { credentials, headers, body, method }: HttpRequest,
  patience: number,
): Promise<HttpAnswer> {
  const withCookies = credentials === "include";
  const answer = await fetch(url, {
    method,
    headers: { ...headers, ...(withCookies && { Cookie: cookieHeader() }) },
    body: body ?? null,
    signal: AbortSignal.timeout(patience),
  });
  if (withCookies) answer.headers.getSetCookie().forEach(keepCookie);
  return answer;
}

function keepCookie(header: string) {
  const [, name = "", value = ""] = /^([^=]*)=([^;]*)/.exec(header) ?? [];
  if (value) cookies.set(name, value);
  else cookies.delete(name);
}

export async function dropCookies(): Promise<boolean> {
  cookies.clear();
  return true;
}
