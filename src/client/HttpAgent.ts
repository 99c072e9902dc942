import { deleteCookies, sendRequest, type HttpResponse } from "@/platform/http";

interface RequestOptions {
  readonly method: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | undefined;
  /** Set this to send the session cookie, and to store cookies from the response. */
  readonly credentials?: "include" | undefined;
}

/** Request as plain data, which the device can store and send again after a restart. */
export interface ServiceRequest extends Omit<RequestOptions, "headers"> {
  /** Path and query, relative to the base URL. */
  readonly target: string;
}

/**
 * Time in milliseconds without progress after which a request fails. Without a limit, a request
 * that hangs could keep the splash screen open forever.
 */
const REQUEST_STALL_TIMEOUT_MS = 30_000;

/** Sends requests to URLs that start with the same base URL. */
export class HttpAgent {
  private readonly baseUrl: string;

  constructor({ baseUrl }: { readonly baseUrl: string }) {
    this.baseUrl = baseUrl.endsWith("/") ? baseUrl : `${baseUrl}/`;
  }

  /** Calls `done` once, with an error or a response. Any HTTP status counts as a response. */
  readonly request = (
    target: string,
    { credentials, ...description }: RequestOptions,
    done: (failure: unknown, response?: HttpResponse) => void,
  ) => {
    sendRequest(
      this.baseUrl + target,
      { ...description, credentials: credentials ?? "omit" },
      REQUEST_STALL_TIMEOUT_MS,
    ).then(
      (response) => done(null, response),
      (failure: unknown) => done(failure),
    );
  };

  /** Deletes the session cookie. Resolves to false in a browser, where this is impossible. */
  readonly dropCookies = deleteCookies;
}
