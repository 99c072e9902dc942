import type { HttpResponse, HttpRequest } from "@/platform/http";

export type { HttpResponse, HttpRequest };

// Store the cookies here, because Node's `fetch` does not store them as a device does.
const cookies = new Map<string, string>();

export const getCookieHeader = () => [...cookies].map((cookie) => cookie.join("=")).join("; ");

export async function sendRequest(
  url: string,
  { credentials, headers, body, method }: HttpRequest,
  timeoutMs: number,
): Promise<HttpResponse> {
  const withCookies = credentials === "include";
  const response = await fetch(url, {
    method,
    headers: { ...headers, ...(withCookies && { Cookie: getCookieHeader() }) },
    body: body ?? null,
    signal: AbortSignal.timeout(timeoutMs),
  });
  if (withCookies) response.headers.getSetCookie().forEach(storeCookie);
  return response;
}

function storeCookie(header: string) {
  const [, name = "", value = ""] = /^([^=]*)=([^;]*)/.exec(header) ?? [];
  if (value) cookies.set(name, value);
  else cookies.delete(name);
}

export async function deleteCookies(): Promise<boolean> {
  cookies.clear();
  return true;
}
