import { promiseOf } from "./Callback";
import { copyPlain, removeEmptyFields } from "./copyPlain";
import { isDevelopment } from "./isDevelopment";
import { createLocalStorage, CURRENT_ORGANIZATION_KEY } from "./localStorage";
import type { SentryClient } from "./SentryClient";
import { UnsupportedContentTypeError, type ErrorParams, type ServiceError } from "./serviceErrors";

interface Person {
  readonly id?: string | undefined;
  readonly firstName?: string | undefined;
  readonly lastName?: string | undefined;
  readonly email?: string | undefined;
}

interface Sources {
  readonly client: SentryClient | undefined;
  /** Returns the id of the signed-in user, and the user's data if it is loaded. */
  readonly getCurrentUser: () => {
    readonly id?: string | null | undefined;
    readonly user?: Person | undefined;
  };
}

// Set by other modules when the app starts. They can't be imported here, because they import this
// module to report errors.
let sources: Sources = { client: undefined, getCurrentUser: () => ({}) };

export const provideForReports = (given: Partial<Sources>) => {
  sources = { ...sources, ...given };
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
      (mainOrganizationId) => report(error, { mainOrganizationId }, extra),
      (failure: unknown) => report(error, { getOrganizationError: failure }, extra),
    )
    .catch(console.error);
}

function report(failure: unknown, organization: object, extra: object) {
  const { client, getCurrentUser } = sources;
  if (!client) return;
  const error = withoutPage(failure);
  const { id, user = {} } = getCurrentUser();
  const { code, message, params, innerError, url } = Object(error) as Partial<ServiceError>;
  const details = copyPlain({
    appUserId: id,
    ...organization,
    storeState: { currentUser: user },
    errorDetails: { code, message, params: params && outlineParams(params), innerError, url },
    ...extra,
  }) as Record<string, unknown>;
  removeEmptyFields(details);
  const name = `${user.firstName} ${user.lastName}`;
  const reporter = user.id ? { userId: user.id, username: name, email: user.email } : {};
  client.captureException(error, reporter, details);
}

// Responses may contain private texts, names and email addresses. So a report describes the type
// and size of a response, but not its content.

function withoutPage(error: unknown): unknown {
  if (!(error instanceof UnsupportedContentTypeError)) return error;
  return Object.assign(new Error(`A page of ${error.message.length} characters`), error);
}

const outlineParams = ({ statusCode, statusText, contentType, body }: ErrorParams) => ({
  statusCode,
  statusText,
  contentType,
  body: outline(body),
});

function outline(answer: unknown) {
  const { code, message } = Object(answer) as ErrorParams["body"];
  const kind = Array.isArray(answer) ? "list" : typeof answer;
  return {
    code: codeOf(code),
    message: codeOf(message),
    kind,
    length: String(JSON.stringify(answer)).length,
    fields: kind === "object" ? Object.keys(Object(answer)) : undefined,
  };
}

/** Returns error codes, which are numbers or words in capitals. Other texts may be private. */
const codeOf = (value: unknown) =>
  typeof value === "number" || /^[A-Z_]+$/.test(String(value)) ? value : undefined;
