import { FetchError, ServiceError } from "@/client/serviceErrors";
import { i18n } from "@/i18n/i18nSetup";
import {
  createHumanMessage,
  HumanMessageKind,
  type ActionResult,
  type HumanMessage,
} from "./actionResult";
import { messagesByCode } from "./messagesByCode";

/** Result codes that other files check for. Codes of refused requests begin with "CLIENT_ERROR". */
export const resultCodes = {
  missingActionResultCodeButOk: "missingActionResultCodeButOk",
  missingActionResultCodeButFail: "missingActionResultCodeButFail",
  fetchError: "FETCH_ERROR",
  onPasswordChangeWrongPassword:
    "CLIENT_ERROR: ERROR_PASSWORD_CHANGE_FORBIDDEN onPasswordChangeFailure",
  onEmailChangeInvalidEmail: "CLIENT_ERROR: ERROR_VALIDATION_FAILED onEmailChangeFailure",
  onEmailChangeWrongPassword: "CLIENT_ERROR: CURRENT_PASSWORD_DOES_NOT_MATCH onEmailChangeFailure",
  onEmailChangeDuplicateEmail: "CLIENT_ERROR: ERROR_DUPLICATE_USER onEmailChangeFailure",
  onSignInAuthenticationError:
    "CLIENT_ERROR: Unauthorized client.restApiClient.userAuthenticateWithCookie",
  onSignInAccountDeletedError:
    "CLIENT_ERROR: Account deleted client.restApiClient.userAuthenticateWithCookie",
  onSignInAccountExistsError:
    "CLIENT_ERROR: Email already in use client.restApiClient.userRegister",
  onSendEmailWithPasswordChangeLinkEmailNotFoundError:
    "CLIENT_ERROR: ERROR_OBJECT_NOT_FOUND onSendEmailWithPasswordChangeLinkFailure",
  onSignUpDuplicateEmailError:
    "CLIENT_ERROR: ERROR_DUPLICATE_USER client.restApiClient.userRegister",
  onSignUpValidationError:
    "CLIENT_ERROR: ERROR_VALIDATION_FAILED client.restApiClient.userRegister",
  onEmailNotAllowedError: "CLIENT_ERROR: Email already in use onCheckIfEmailExistFailure",
  onSetPasswordActionResultInvalidToken: "CLIENT_ERROR: ERROR_INVALID_TOKEN onSetPasswordFailure",
  onCheckIfEmailExistSuccess: "onCheckIfEmailExistSuccess",
  onPopUpBlocked: "onPopUpBlocked",
} as const;

interface OperationOutcome<Data> {
  readonly isOk?: boolean;
  readonly code?: string;
  readonly data?: Data | undefined;
  /** Error of a failed operation. If it is set, `isOk` has no effect. */
  readonly error?: unknown;
}

/** Creates the result of an operation, with the message for its code. */
export function createActionResult<Data = null>({
  isOk = false,
  code = "",
  data,
  error,
}: OperationOutcome<Data>): ActionResult<Data> {
  const ownCode =
    code ||
    (isOk ? resultCodes.missingActionResultCodeButOk : resultCodes.missingActionResultCodeButFail);
  const finalCode = error ? getErrorCode(error, code) : ownCode;
  return {
    isOk: isOk && !error,
    code: finalCode,
    data: (data ?? null) as Data,
    humanMessage:
      findMessage(error ? code : ownCode, error) ??
      findMessage(finalCode, error) ??
      createHumanMessage({
        text: i18n.t("Something went wrong. Please try again later."),
        kind: HumanMessageKind.warning,
      }),
  };
}

export const successResult = <Data = null>(code: string, data?: Data): ActionResult<Data> =>
  createActionResult<Data>({ isOk: true, code, data });

/**
 * Returns the code of a failed operation. If the service has refused the request, the code consists
 * of the error type, the service's message and the caller's code.
 */
function getErrorCode(error: unknown, code: string): string {
  if (error instanceof FetchError) return error.code;
  if (error instanceof ServiceError) return `${error.code}: ${error.params.body.message} ${code}`;
  return String(error);
}

function findMessage(code: string, error: unknown): HumanMessage | undefined {
  const message = Object.hasOwn(messagesByCode, code) ? messagesByCode[code] : undefined;
  if (message === undefined) return undefined;
  const { text, kind } =
    typeof message === "string" ? { text: message, kind: HumanMessageKind.error } : message;
  const reason = error instanceof ServiceError ? error.params.body.message : undefined;
  return createHumanMessage({
    kind,
    text: text && i18n.t(text, { errorMessage: reason ?? i18n.t("Unknown error") }),
  });
}
