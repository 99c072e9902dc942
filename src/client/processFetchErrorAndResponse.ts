/*
 * Turns the outcome of an HTTP request into a callback with either a result or a typed error. A
 * failure without a usable response is reported at once; otherwise the content type decides how
 * the body is read, then the HTTP status is checked, and for JSON the envelope is opened last. The
 * inner functions throw, and the promise handlers pass what they threw to the callback.
 */
import type { HttpResponse } from "@/platform/http";
import type { Callback } from "./Callback";
import {
  BadEnvelopeError,
  ClientError,
  ExpectedResponseBodyError,
  FetchError,
  JsonParseError,
  RestApiError,
  ServerError,
  UnexpectedStatusCodeError,
  UnsupportedContentTypeError,
} from "./serviceErrors";

// Exact content types of the service. Other types come from elsewhere, such as from a proxy.
const JSON_TYPE = "application/json; charset=utf-8";
const CSV_TYPE = "text/csv; charset=utf-8";

/** Calls back once: with the result if the request succeeded, and otherwise with an error. */
export function processFetchErrorAndResponse(
  fetchError: unknown,
  response: HttpResponse | undefined,
  callback: Callback<unknown>,
) {
  if (fetchError || !response) {
    callback(new FetchError(fetchError));
    return;
  }
  const contentType = response.headers.get("content-type");
  if (!contentType) {
    callback(new UnsupportedContentTypeError(undefined, undefined, response.status));
    return;
  }
  // Both handlers go into one then. With a separate catch, an error thrown by the callback itself
  // would call it a second time.
  parseResponse(response, contentType).then(
    (result) => callback(null, result),
    (error: unknown) => callback(error),
  );
}

async function parseResponse(response: HttpResponse, contentType: string): Promise<unknown> {
  if (contentType === JSON_TYPE) {
    const body = await response.json().catch((failure: unknown) => {
      throw new JsonParseError(failure);
    });
    // Must come before the envelope check: a 401 with {"code":401} has no envelope, and would
    // otherwise become a BadEnvelopeError.
    throwIfErrorStatus(response, body);
    return unwrapEnvelope(response, body);
  }
  const text = await response.text();
  // Checked before the status, so an HTML page with status 502 gives this error and not a
  // ServerError.
  if (contentType !== CSV_TYPE) {
    throw new UnsupportedContentTypeError(contentType, text, response.status);
  }
  throwIfErrorStatus(response, text);
  return text;
}

export function throwIfErrorStatus(
  { status, statusText, url }: Pick<HttpResponse, "status" | "statusText" | "url">,
  body: unknown,
) {
  if (status >= 200 && status < 300) return;
  if (status >= 400 && status < 500) throw new ClientError(status, statusText, body, url);
  if (status >= 500 && status < 600) throw new ServerError(status, statusText, body, url);
  throw new UnexpectedStatusCodeError(status, body, url);
}

function unwrapEnvelope({ status, statusText, url }: HttpResponse, body: unknown): unknown {
  if (!body) throw new ExpectedResponseBodyError(status, statusText, url);
  // Object() wraps primitives, because "in" throws a TypeError on a number or string. A body of 5
  // thus ends as a BadEnvelopeError.
  const envelope = Object(body) as {
    status?: unknown;
    code?: unknown;
    params?: object | null;
    response?: unknown;
  };
  // The code field must be present, but may be null.
  if (envelope.status === "ok" && "code" in envelope) return envelope.response;
  if (envelope.status === "error" && "code" in envelope && "params" in envelope) {
    throw new RestApiError(envelope.params, url);
  }
  throw new BadEnvelopeError(body, url);
}
