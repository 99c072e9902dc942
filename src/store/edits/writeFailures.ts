import { ErrorCode, ServiceError, UnsupportedContentTypeError } from "@/client/serviceErrors";
import { ResponseCode } from "@/store/requests/requestEnums";

// What an error says of the fate of a write

/** The content, address or headers of a request are too large for whatever stands before the service. */
const TOO_LARGE: readonly unknown[] = [413, 414, 431];

/**
 * Only the service itself can refuse: neither a gateway before it nor a page of some café's network.
 * But what is too large for those would never get through, and hold up all that follows.
 */
export function isLost(error: unknown): boolean {
  if (error instanceof UnsupportedContentTypeError) return !TOO_LARGE.includes(error.status);
  if (!(error instanceof ServiceError)) return false;
  const { statusCode = 0 } = error.params;
  return error.code === ErrorCode.FETCH_ERROR || (statusCode >= 502 && statusCode <= 504);
}

/** Something has answered, but not the service, which may be down. */
export const isOutage = (error: unknown) =>
  error instanceof ServiceError && error.code !== ErrorCode.FETCH_ERROR && isLost(error);

const hasStatus = (error: unknown, status: number) =>
  error instanceof ServiceError && error.params.statusCode === status;

export const isUnknownSender = (error: unknown) => hasStatus(error, ResponseCode.UNAUTHORIZED);

export const isOneOfTooMany = (error: unknown) => hasStatus(error, ResponseCode.TOO_MANY_REQUESTS);

/** A café's network answers everything with a page; a firewall only what it takes for an attack. */
export const isPage = (error: unknown) =>
  error instanceof UnsupportedContentTypeError && isLost(error) && (error.status ?? 0) < 500;

/**
 * Then it was only an answer that got lost: what was made is there, what was deleted is gone. Network
 * layers also repeat requests by themselves, without a word. But what has the same order is another thing.
 */
export function hasArrivedBefore(error: unknown, method = ""): boolean {
  if (!(error instanceof ServiceError)) return false;
  const { statusCode, body } = error.params;
  return method === "DELETE"
    ? statusCode === ResponseCode.RESOURCE_NOT_FOUND
    : creatingMethods.includes(method) &&
        statusCode === ResponseCode.CONFLICT &&
        !JSON.stringify(body).includes("WITH_ORDER");
}

const creatingMethods = ["PUT", "POST"];
