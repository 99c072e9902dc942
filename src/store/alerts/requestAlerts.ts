import { ApiErrorType } from "@/client/apiErrorType";
import { ErrorCode, type ErrorParams } from "@/client/serviceErrors";
import { put, type Workflow } from "@/store/effects";
import { isObject } from "@/store/records";
import type { requestActions } from "@/store/requests/actions";
import { RequestStatus, ResponseCode } from "@/store/requests/requestEnums";
import type { RequestType, RequestTypeName } from "@/store/requests/requestType";
import { HumanMessageKind } from "@/store/results/actionResult";
import { createActionResult, resultCodes } from "@/store/results/createActionResult";
import { createAlertContent, popUpAlertsActions, wifiOff, type AlertContent } from "./actions";
import { failureCodes, loadingCodes, successCodes } from "./requestAlertCodes";

/** Shows the alert for the new status of a request, if there is one. */
export function* showRequestAlert({
  payload: { requestType, status, error, data, showAlert = true },
}: ReturnType<typeof requestActions.onSetRequestStatus>): Workflow {
  if (!showAlert) return;
  if (error) yield* onFailedRequest(requestType, error, data);
  else if (status === RequestStatus.SUCCESS) yield* onSuccessRequest(requestType, data);
  else if (status === RequestStatus.LOADING) yield* onLoadingRequest(requestType);
}

export function* onFailedRequest(
  requestType: RequestType,
  error: unknown,
  data?: unknown,
): Workflow {
  const { code, params } = error as { code?: string; params?: ErrorParams };
  if (code === ErrorCode.FETCH_ERROR) {
    yield* addGeneralAlert(connectionAlert, "ConnectionError");
    return;
  }
  if (params?.statusCode === ResponseCode.TOO_MANY_REQUESTS) {
    const { response } = params.body;
    const text = typeof response === "string" && response ? response : "Too many requests";
    yield* addGeneralAlert(createErrorAlert(text), "rate-limit");
    return;
  }
  const name = requestType.split("?")[0] as RequestTypeName;
  const isForbidden = params?.statusCode === ResponseCode.FORBIDDEN;
  const findCode = failureCodeChoosers[name] ?? (() => failureCodes[name]);
  const ownCode = findCode({ code, isForbidden, namespace: getExtensionNamespace(data) });
  if (ownCode) yield* createFailureAlert(ownCode, error);
  else if (isForbidden && !(name in failureCodeChoosers)) {
    yield* addGeneralAlert(forbiddenAlert, "Forbidden");
  }
}

export function* onSuccessRequest(requestType: RequestType, data?: unknown): Workflow {
  const isNewInvitationLink =
    requestType === "updateExtensionRelation" && getExtensionNamespace(data) === CHAT_WITH_ME;
  const code = isNewInvitationLink
    ? "updateInviteTokenSuccess"
    : successCodes[requestType as RequestTypeName];
  if (code) yield* createSuccessAlert(code);
}

export function* onLoadingRequest(requestType: RequestType): Workflow {
  const code = loadingCodes[requestType as RequestTypeName];
  if (code) yield* createLoadingAlert(code);
}

export function* createFailureAlert(
  code: string,
  error?: unknown,
  id?: string,
  isSelfDisposable?: boolean,
): Workflow {
  const result = createActionResult({ isOk: false, code, error });
  yield* put(popUpAlertsActions.onAddAlert(result, id, isSelfDisposable));
}

export function* createSuccessAlert(
  code: string,
  id?: string,
  isSelfDisposable?: boolean,
): Workflow {
  const result = createActionResult({ isOk: true, code });
  yield* put(popUpAlertsActions.onAddAlert(result, id, isSelfDisposable));
}

export const createLoadingAlert = createSuccessAlert;

const createErrorAlert = (text: string) => createAlertContent(HumanMessageKind.error, text);

export const connectionAlert: AlertContent = {
  ...createErrorAlert("We couldn't connect to our server - give another try in a few minutes."),
  leftIcon: wifiOff,
};
const forbiddenAlert = createErrorAlert("You have no access for that resource.");

/** Shows an alert that stays until the user closes it. An alert with the same id is replaced. */
const addGeneralAlert = (source: AlertContent, id: string) =>
  put(popUpAlertsActions.onAddAlert(source, id, false));

interface FailureDetails {
  readonly code: string | undefined;
  readonly isForbidden: boolean;
  readonly namespace: string | undefined;
}

const CHAT_WITH_ME = "chat-with-me";

const getExtensionNamespace = (data: unknown) => {
  const namespace = isObject(data) ? data["extensionNamespace"] : undefined;
  return typeof namespace === "string" ? namespace : undefined;
};

/** Functions that choose the message for a failed request by the error or the extension. */
const failureCodeChoosers: Readonly<
  Partial<Record<RequestTypeName, (details: FailureDetails) => string | undefined>>
> = {
  changePassword: ({ isForbidden }) =>
    isForbidden
      ? resultCodes.onPasswordChangeWrongPassword
      : "CurrentUserModel/onPasswordChangeFailure",
  deleteCurrentUser: ({ isForbidden }) =>
    isForbidden ? "onDeleteAccountForbidden" : "onDeleteAccountFailed",
  joinChatWithMe: ({ isForbidden }) =>
    isForbidden ? "joinChatWithMeForbidden" : "joinChatWithMeFailed",
  getChatWithMeInvitationData: ({ isForbidden }) =>
    isForbidden ? "getChatWithMeInvitationDataForbidden" : "getChatWithMeInvitationDataFailed",
  inviteUsersToConversations: ({ code }) =>
    code === ApiErrorType.USER_ALREADY_IN_ORGANIZATION
      ? "onInviteUserToConversationAlreadyExists"
      : "onInviteUserToConversationFailure",
  updateExtensionRelation: ({ namespace }) => {
    if (namespace === CHAT_WITH_ME) return "updateInviteTokenFailure";
    if (namespace === "task-voting") return "updateTaskVoteFailure";
    return namespace && "updateExtensionRelationFailure";
  },
};
