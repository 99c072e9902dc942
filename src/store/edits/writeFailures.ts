import { ErrorCode, ServiceError, UnsupportedContentTypeError } from "@/client/serviceErrors";
import { ResponseCode } from "@/store/requests/requestEnums";

// These functions derive from an error what has happened to a write.

/** HTTP statuses for a body, URL or headers that are too large for a gateway or proxy. */
const REQUEST_TOO_LARGE_STATUSES: readonly unknown[] = [413, 414, 431];

/**
 * Whether a write got no response from the service itself, and must be retried. Gateway errors and
 * sign-in pages of public networks count as no response. A write that is too large for a gateway
 * must not be retried: it would never reach the service, and would block all later writes.
 */
export function isServiceUnreached(error: unknown): boolean {
  if (error instanceof UnsupportedContentTypeError)
    return !REQUEST_TOO_LARGE_STATUSES.includes(error.status);
  if (!(error instanceof ServiceError)) return false;
  const { statusCode = 0 } = error.params;
  return error.code === ErrorCode.FETCH_ERROR || (statusCode >= 502 && statusCode <= 504);
}

/** Whether a gateway or a public network responded instead of the service. */
export const isProxyResponse = (error: unknown) =>
  error instanceof ServiceError &&
  error.code !== ErrorCode.FETCH_ERROR &&
  isServiceUnreached(error);

const hasStatus = (error: unknown, status: number) =>
  error instanceof ServiceError && error.params.statusCode === status;

export const isUnauthorized = (error: unknown) => hasStatus(error, ResponseCode.UNAUTHORIZED);

export const isRateLimited = (error: unknown) => hasStatus(error, ResponseCode.TOO_MANY_REQUESTS);

/** Whether the response is a web page, such as a sign-in page or the error page of a firewall. */
export const isWebPageResponse = (error: unknown) =>
  error instanceof UnsupportedContentTypeError &&
  isServiceUnreached(error) &&
  (error.status ?? 0) < 500;

/**
 * Whether an earlier attempt had reached the service, but got no response. Then the object to
 * create already exists, or the object to delete is gone. The device may have repeated the request
 * itself. A conflict about an object's position does not count, because another object caused it.
 */
export function wasAlreadyApplied(error: unknown, method = ""): boolean {
  if (!(error instanceof ServiceError)) return false;
  const { statusCode, body } = error.params;
  return method === "DELETE"
    ? statusCode === ResponseCode.RESOURCE_NOT_FOUND
    : creationHttpMethods.includes(method) &&
        statusCode === ResponseCode.CONFLICT &&
        !JSON.stringify(body).includes("WITH_ORDER");
}

const creationHttpMethods = ["PUT", "POST"];
