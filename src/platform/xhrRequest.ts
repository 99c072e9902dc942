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

interface XhrRequest extends Omit<HttpRequest, "body"> {
  readonly body?: string | Blob | undefined;
  /** Told how much of the body is sent, from 0 to 1. */
  readonly onProgress?: (part: number) => void;
}

/**
 * Sends a request, and fails when nothing has moved for `patience` milliseconds. A large board may
 * take longer than that on a slow line, and `fetch` does not tell whether an answer still moves.
 */
export function xhrRequest(
  url: string,
  { method, headers, body, credentials, onProgress }: XhrRequest,
  patience: number,
): Promise<HttpAnswer> {
  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    const giveUp = () => {
      reject(new Error("The service does not answer"));
      xhr.abort();
    };
    let timer = setTimeout(giveUp, patience);
    const waitOn = () => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, patience);
    };
    xhr.upload.onprogress = ({ loaded, total }) => {
      waitOn();
      if (total > 0) onProgress?.(loaded / total);
    };
    // Also each time that a part of the answer has come.
    xhr.onreadystatechange = waitOn;
    xhr.onloadend = () => clearTimeout(timer);
    xhr.onload = () => resolve(readAnswer(xhr, url));
    xhr.onerror = () => reject(new Error("Network request failed"));
    // The phone's own system gives up, too, most likely on a request that the app has slept through.
    xhr.ontimeout = xhr.onerror;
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
