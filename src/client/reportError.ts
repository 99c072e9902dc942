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
  /** The id of whoever is signed in, and the person's record if it is known. */
  readonly getCurrentUser: () => {
    readonly id?: string | null | undefined;
    readonly user?: Person | undefined;
  };
}

// Handed in at start by those who own them: reports are made everywhere, so this imports nobody.
let sources: Sources = { client: undefined, getCurrentUser: () => ({}) };

export const provideForReports = (given: Partial<Sources>) => {
  sources = { ...sources, ...given };
};

/**
 * Sends a caught failure to the crash-report service, with the values that describe what failed.
 * Returns at once and never throws. A development build only writes it to the console.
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

// What the service answered holds texts, names and addresses, and so may a proxy's page. A report says
// only what kind of thing it was.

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

/** The service names its refusals by numbers, and by words in capitals. */
const codeOf = (value: unknown) =>
  typeof value === "number" || /^[A-Z_]+$/.test(String(value)) ? value : undefined;
