import { promiseOf } from "./Callback";
import { copyWithoutSecrets, removeEmptyFields } from "./copyWithoutSecrets";
import { isDevelopment } from "./isDevelopment";
import { createLocalStorage, CURRENT_ORGANIZATION_KEY } from "./localStorage";
import type { SentryClient } from "./SentryClient";
import { UnsupportedContentTypeError, type ErrorParams, type ServiceError } from "./serviceErrors";

interface ReportedUser {
  readonly id?: string | undefined;
  readonly firstName?: string | undefined;
  readonly lastName?: string | undefined;
  readonly email?: string | undefined;
}

interface ReportContext {
  readonly client: SentryClient | undefined;
  /** Returns the id of the signed-in user, and the user's data if it is loaded. */
  readonly getCurrentUser: () => {
    readonly id?: string | null | undefined;
    readonly user?: ReportedUser | undefined;
  };
}

// Other modules set this at the start. Importing them here would create an import cycle.
let reportContext: ReportContext = { client: undefined, getCurrentUser: () => ({}) };

export const setReportContext = (given: Partial<ReportContext>) => {
  reportContext = { ...reportContext, ...given };
};

/**
 * Sends an error to the crash-report service, with `extra` values that help to explain it. Returns
 * immediately and never throws. Development builds only log the error to the console.
 */
export function reportError(error: unknown, extra: object = {}) {
  if (isDevelopment) {
    console.warn(error);
    return;
  }
  promiseOf(createLocalStorage().getItem, CURRENT_ORGANIZATION_KEY)
    .then(
      (mainOrganizationId) => sendReport(error, { mainOrganizationId }, extra),
      (failure: unknown) => sendReport(error, { getOrganizationError: failure }, extra),
    )
    .catch(console.error);
}

function sendReport(failure: unknown, organization: object, extra: object) {
  const { client, getCurrentUser } = reportContext;
  if (!client) return;
  const error = removeWebPageText(failure);
  const { id, user = {} } = getCurrentUser();
  const { code, message, params, innerError, url } = Object(error) as Partial<ServiceError>;
  const details = copyWithoutSecrets({
    appUserId: id,
    ...organization,
    storeState: { currentUser: user },
    errorDetails: { code, message, params: params && describeErrorParams(params), innerError, url },
    ...extra,
  }) as Record<string, unknown>;
  removeEmptyFields(details);
  const name = `${user.firstName} ${user.lastName}`;
  const reporter = user.id ? { userId: user.id, username: name, email: user.email } : {};
  client.captureException(error, reporter, details);
}

// Responses may contain private texts, names and email addresses. So the functions below describe
// the type and size of a response, but not its content.

function removeWebPageText(error: unknown): unknown {
  if (!(error instanceof UnsupportedContentTypeError)) return error;
  return Object.assign(new Error(`A page of ${error.message.length} characters`), error);
}

const describeErrorParams = ({ statusCode, statusText, contentType, body }: ErrorParams) => ({
  statusCode,
  statusText,
  contentType,
  body: describeBody(body),
});

function describeBody(response: unknown) {
  const { code, message } = Object(response) as ErrorParams["body"];
  const kind = Array.isArray(response) ? "list" : typeof response;
  return {
    code: getPublicErrorCode(code),
    message: getPublicErrorCode(message),
    kind,
    length: String(JSON.stringify(response)).length,
    fields: kind === "object" ? Object.keys(Object(response)) : undefined,
  };
}

/** Removes texts, which may be private. Keeps numbers, and error codes such as "NOT_FOUND". */
const getPublicErrorCode = (value: unknown) =>
  typeof value === "number" || /^[A-Z_]+$/.test(String(value)) ? value : undefined;
