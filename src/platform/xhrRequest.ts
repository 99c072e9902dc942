export interface HttpRequest {
  readonly method: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | undefined;
  /** Whether to send the session cookie, and to store cookies from the response. */
  readonly credentials: "include" | "omit";
}

/** Parts of a response that the app reads. The `Response` of `fetch` also matches this type. */
export interface HttpResponse {
  readonly status: number;
  readonly statusText: string;
  readonly url: string;
  readonly headers: { get(name: string): string | null };
  json(): Promise<unknown>;
  text(): Promise<string>;
}

interface XhrRequestOptions extends Omit<HttpRequest, "body"> {
  readonly body?: string | Blob | undefined;
  /** Called with the fraction of the body that has been sent, from 0 to 1. */
  readonly onProgress?: (part: number) => void;
}

/**
 * Sends a request, and rejects after a time without progress. The total time is not limited,
 * because a large board may load slowly. `fetch` can't do this, because it reports no progress.
 */
export function sendXhrRequest(
  url: string,
  { method, headers, body, credentials, onProgress }: XhrRequestOptions,
  stallTimeoutMs: number,
): Promise<HttpResponse> {
  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest();
    const giveUp = () => {
      reject(new Error("The service does not answer"));
      xhr.abort();
    };
    let timer = setTimeout(giveUp, stallTimeoutMs);
    const restartTimer = () => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, stallTimeoutMs);
    };
    xhr.upload.onprogress = ({ loaded, total }) => {
      restartTimer();
      if (total > 0) onProgress?.(loaded / total);
    };
    // This event is also sent for each received part of the response.
    xhr.onreadystatechange = restartTimer;
    xhr.onloadend = () => clearTimeout(timer);
    const fail = () => reject(new Error("Network request failed"));
    // If a PUT request gets no response, Firefox reports it as loaded, with the status 0.
    xhr.onload = () => (xhr.status === 0 ? fail() : resolve(toHttpResponse(xhr, url)));
    xhr.onerror = fail;
    // The system also has a timeout. It usually affects requests from before the app was suspended.
    xhr.ontimeout = fail;
    xhr.open(method, url);
    xhr.withCredentials = credentials === "include";
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    xhr.send(body);
  });
}

const toHttpResponse = (xhr: XMLHttpRequest, url: string): HttpResponse => ({
  status: xhr.status,
  statusText: xhr.statusText,
  url: xhr.responseURL || url,
  headers: { get: (name) => xhr.getResponseHeader(name) },
  json: async () => JSON.parse(xhr.responseText) as unknown,
  text: async () => xhr.responseText,
});
