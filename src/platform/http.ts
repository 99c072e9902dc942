import { Networking } from "react-native";

export interface HttpRequest {
  readonly method: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | undefined;
  /** Whether the sign-in cookie goes along, and cookies of the answer are kept. */
  readonly credentials: "include" | "omit";
}

/** What is read of an answer; the `Response` of `fetch` is one. */
export interface HttpAnswer {
  readonly status: number;
  readonly statusText: string;
  readonly url: string;
  readonly headers: { get(name: string): string | null };
  json(): Promise<unknown>;
  text(): Promise<string>;
}

/**
 * Sends a request and fails when no answer has begun within `patience` milliseconds. The phone's
 * `fetch` tells only when an answer is complete, and a large board may take longer than that on a
 * slow line, so this asks the request underneath.
 */
export function sendRequest(
  url: string,
  { method, headers, body, credentials }: HttpRequest,
  patience: number,
): Promise<HttpAnswer> {
  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    const timer = setTimeout(() => {
      reject(new Error("The service does not answer"));
      xhr.abort();
    }, patience);
    xhr.onreadystatechange = () => {
      if (xhr.readyState >= XMLHttpRequest.HEADERS_RECEIVED) clearTimeout(timer);
    };
    xhr.onload = () => resolve(readAnswer(xhr, url));
    xhr.onerror = () => reject(new Error("Network request failed"));
    xhr.open(method, url);
    xhr.withCredentials = credentials === "include";
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    xhr.send(body);
  });
}

const readAnswer = (xhr: XMLHttpRequest, url: string): HttpAnswer => ({
  status: xhr.status,
  statusText: xhr.statusText,
  url: xhr.responseURL || url,
  headers: { get: (name) => xhr.getResponseHeader(name) },
  json: async () => JSON.parse(xhr.responseText) as unknown,
  text: async () => xhr.responseText,
});

/** Forgets the sign-in cookie; says whether this platform can. */
export const dropCookies = (): Promise<boolean> =>
  new Promise((resolve) => Networking.clearCookies(() => resolve(true)));
