import type { HttpAnswer, HttpRequest } from "./xhrRequest";

export type { HttpAnswer, HttpRequest };

export async function sendRequest(
  url: string,
  request: HttpRequest,
  patience: number,
): Promise<HttpAnswer> {
  const giveUp = new AbortController();
  const timer = setTimeout(() => giveUp.abort(new Error("The service does not answer")), patience);
  try {
    return await fetch(url, { ...request, body: request.body ?? null, signal: giveUp.signal });
  } finally {
    clearTimeout(timer);
  }
}

/** A page cannot touch the sign-in cookie: only the service's own answer removes it. */
export const dropCookies = async (): Promise<boolean> => false;
