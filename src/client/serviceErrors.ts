import { removeUrlSecrets } from "./copyWithoutSecrets";

// Errors of requests to the service, with one class for each type of failure.

export const ErrorCode = {
  UNSUPPORTED_CONTENT_TYPE_ERROR: "UNSUPPORTED_CONTENT_TYPE_ERROR",
  FETCH_ERROR: "FETCH_ERROR",
  JSON_PARSE_ERROR: "JSON_PARSE_ERROR",
  UNEXPECTED_STATUS_CODE_ERROR: "UNEXPECTED_STATUS_CODE_ERROR",
  SERVER_ERROR: "SERVER_ERROR",
  CLIENT_ERROR: "CLIENT_ERROR",
  EXPECTED_RESPONSE_BODY_ERROR: "EXPECTED_RESPONSE_BODY_ERROR",
  BAD_ENVELOPE_ERROR: "BAD_ENVELOPE_ERROR",
  REST_API_ERROR: "REST_API_ERROR",
  BLIP_FRAME_PARSING_ERROR: "BLIP_FRAME_PARSING_ERROR",
  BLIP_FRAME_TYPE_ERROR: "BLIP_FRAME_TYPE_ERROR",
  CONNECTION_CLOSED_ERROR: "CONNECTION_CLOSED_ERROR",
  CONNECTION_FAILED_ERROR: "CONNECTION_FAILED_ERROR",
  CONNECTION_ERROR: "CONNECTION_ERROR",
} as const;
export type ErrorCode = (typeof ErrorCode)[keyof typeof ErrorCode];

const webSocketCloseNames: Readonly<Record<number, string>> = {
  1000: "WS_NORMAL_CLOSURE",
  1001: "WS_GOING_AWAY",
  1002: "WS_PROTOCOL_ERROR",
  1003: "WS_UNSUPPORTED_DATA",
  1005: "WS_NO_STATUS_RECEIVED",
  1006: "WS_ABNORMAL_CLOSURE",
  1007: "WS_INVALID_FRAME_PAYLOAD_DATA",
  1008: "WS_POLICY_VIOLATION",
  1009: "WS_MESSAGE_TOO_BIG",
  1010: "WS_MENDATORY_EXT",
  1011: "WS_INTERNAL_SERVER_ERROR",
  1015: "WS_TLS_HANDSHAKE",
};

/** Body of a response that refuses a request, with only the fields that the app reads. */
export interface ErrorBody {
  readonly code?: number | null;
  readonly message?: string;
  readonly response?: unknown;
}

export interface ErrorParams {
  readonly [name: string]: unknown;
  readonly body: ErrorBody;
  readonly statusCode?: number | undefined;
  readonly statusText?: string | undefined;
}

interface ErrorDetails {
  readonly params?: object | null | undefined;
  readonly message?: string | undefined;
  readonly innerError?: unknown;
  readonly url?: string | undefined;
}

export class ServiceError extends Error {
  readonly params: ErrorParams;
  readonly innerError: unknown;
  readonly url: string | undefined;

  constructor(
    readonly code: ErrorCode,
    { params, message, innerError, url }: ErrorDetails = {},
  ) {
    super(message);
    const given = (params ?? {}) as Partial<ErrorParams>;
    this.name = code;
    this.params = { ...given, body: given.body || { code: null } };
    this.innerError = innerError;
    // Remove secrets, because the error is stored in the state of the request.
    this.url = url && removeUrlSecrets(url);
  }
}

/** Whether the service refused a request, and the response body contains this code. */
export const hasErrorCode = (error: unknown, code: number): boolean =>
  error instanceof ServiceError && error.params.body.code === code;

/** Close event of a websocket, with only the field that the app reads. */
interface CloseEvent {
  readonly code: number;
}

const isCloseEvent = (failure: unknown): failure is CloseEvent =>
  typeof failure === "object" &&
  !(failure instanceof Error) &&
  typeof (failure as CloseEvent | null)?.code === "number";

const getErrorMessage = (failure: unknown) =>
  failure instanceof Error ? failure.message : String(failure);

/** The request got no response. */
export class FetchError extends ServiceError {
  constructor(failure: unknown) {
    if (isCloseEvent(failure)) {
      const message = webSocketCloseNames[failure.code];
      const params = { statusCode: failure.code, body: { message } };
      super(ErrorCode.FETCH_ERROR, { params, message, innerError: failure });
    } else {
      super(ErrorCode.FETCH_ERROR, { message: getErrorMessage(failure), innerError: failure });
    }
  }
}

/** The HTTP status was a success, but the response body says that the request is refused. */
export class RestApiError extends ServiceError {
  constructor(params: object | null | undefined, url?: string) {
    super(ErrorCode.REST_API_ERROR, { params, url });
  }
}

/** The response does not come from the service, but from a proxy, for example. */
export class UnsupportedContentTypeError extends ServiceError {
  constructor(
    contentType?: string,
    text?: string,
    /** HTTP status. It is not in `params`, because the response does not come from the service. */
    readonly status?: number,
  ) {
    super(ErrorCode.UNSUPPORTED_CONTENT_TYPE_ERROR, { params: { contentType }, message: text });
  }
}

export class JsonParseError extends ServiceError {
  constructor(failure: unknown) {
    super(ErrorCode.JSON_PARSE_ERROR, { message: getErrorMessage(failure), innerError: failure });
  }
}

export class UnexpectedStatusCodeError extends ServiceError {
  constructor(statusCode: number, body: unknown, url?: string) {
    const code = ErrorCode.UNEXPECTED_STATUS_CODE_ERROR;
    super(code, { params: { statusCode, body }, message: code, url });
  }
}

/** The service responded with a status from 500 to 599. */
export class ServerError extends ServiceError {
  constructor(statusCode: number, statusText: string, body: unknown, url?: string) {
    const params = { statusCode, statusText, body };
    super(ErrorCode.SERVER_ERROR, { params, message: statusText, url });
  }
}

/** The service refused the request with a status from 400 to 499. */
export class ClientError extends ServiceError {
  constructor(statusCode: number, statusText: string, body: unknown, url?: string) {
    const params = { statusCode, statusText, body };
    super(ErrorCode.CLIENT_ERROR, { params, message: statusText, url });
  }
}

export class ExpectedResponseBodyError extends ServiceError {
  constructor(statusCode: number, statusText: string, url?: string) {
    const params = { statusCode, statusText };
    super(ErrorCode.EXPECTED_RESPONSE_BODY_ERROR, { params, message: statusText, url });
  }
}

export class BadEnvelopeError extends ServiceError {
  constructor(body: unknown, url?: string) {
    const code = ErrorCode.BAD_ENVELOPE_ERROR;
    super(code, { params: { body }, message: code, url });
  }
}

export class BlipFrameParsingError extends ServiceError {
  constructor(message: string) {
    super(ErrorCode.BLIP_FRAME_PARSING_ERROR, { message });
  }
}

export class BlipFrameTypeError extends ServiceError {
  constructor(message: string) {
    super(ErrorCode.BLIP_FRAME_TYPE_ERROR, { message });
  }
}

export class ConnectionClosedError extends ServiceError {
  constructor(message: string) {
    super(ErrorCode.CONNECTION_CLOSED_ERROR, { message });
  }
}

export class ConnectionFailedError extends ServiceError {
  constructor(message: string, failure: unknown) {
    super(ErrorCode.CONNECTION_FAILED_ERROR, { message, innerError: failure });
  }
}

export class ConnectionError extends ServiceError {
  constructor(message: string, failure: unknown) {
    super(ErrorCode.CONNECTION_ERROR, { message, innerError: failure });
  }
}
