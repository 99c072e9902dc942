import { ClientError, FetchError, ServerError } from "@/client/serviceErrors";
import { createStore } from "@/store/createStore";
import { call, takeEvery, type Workflow } from "@/store/effects";
import { requestActions } from "@/store/requests/actions";
import { RequestStatus } from "@/store/requests/requestEnums";
import type { RequestType } from "@/store/requests/requestType";
import { popUpAlertsReducer } from "./reducer";
import { showRequestAlert } from "./requestAlerts";

const { FAILURE, SUCCESS, LOADING } = RequestStatus;
const createRefusalError = (status: number, body?: object) => new ClientError(status, "", body);
const offlineError = new FetchError(new Error("offline"));

/** Returns the texts of all alerts that are open after the actions. */
function getAlertTexts(
  ...actions: readonly ReturnType<typeof requestActions.onSetRequestStatus>[]
) {
  function* rootWorkflow(): Workflow {
    yield* takeEvery(requestActions.onSetRequestStatus, (action) => call(showRequestAlert, action));
  }
  const store = createStore({ PopUpAlertsModel: popUpAlertsReducer } as never, rootWorkflow);
  actions.forEach(store.dispatch);
  return [...store.getState().PopUpAlertsModel.values()].map(({ text }) => text);
}

const connectionAlertText =
  "We couldn't connect to our server - give another try in a few minutes.";

test.each<[string, RequestType, object | undefined, string | undefined]>([
  ["a connection alert when offline", "createTask", offlineError, connectionAlertText],
  [
    "the service's message after a rate limit error",
    "createTask",
    createRefusalError(429, { response: "Wait a minute" }),
    "Wait a minute",
  ],
  [
    "a default text after a rate limit error without a message",
    "getProject",
    createRefusalError(429),
    "Too many requests",
  ],
  [
    "the request type's own text when a request is forbidden",
    "createTask",
    createRefusalError(403),
    "Something went wrong and we can’t create your task",
  ],
  [
    "a general text when a request without a text of its own is forbidden",
    "getProjectViewData?fetchArchived=false",
    createRefusalError(403),
    "You have no access for that resource.",
  ],
  ["no alert for a missing object", "getProjectViewData", createRefusalError(404), undefined],
  [
    "that the current password is wrong",
    "changePassword",
    createRefusalError(403),
    "Please provide correct current password",
  ],
  [
    "the request type's own text after a server error",
    "changePassword",
    new ServerError(500, "", undefined),
    "Something went wrong and we can’t change your password. Please try again later.",
  ],
  [
    "no alert when an extension update without a namespace is forbidden",
    "updateExtensionRelation",
    createRefusalError(403),
    undefined,
  ],
  ["no alert for a failure without an error", "createTask", undefined, undefined],
])("after a failed request, shows %s", (_name, requestType, error, text) => {
  const action = requestActions.onSetRequestStatus(requestType, "o1", FAILURE, error && { error });
  expect(getAlertTexts(action)).toEqual(text === undefined ? [] : [text]);
});

test("shows only one alert for several connection errors", () => {
  const { onSetRequestStatus } = requestActions;
  const copied = onSetRequestStatus("copyTask", "c1", SUCCESS);
  const lost = onSetRequestStatus("createTask", "c1", FAILURE, { error: offlineError });
  const silent = onSetRequestStatus("copyTask", "c1", SUCCESS, { showAlert: false });
  const loading = onSetRequestStatus("copyTask", "c1", LOADING);
  const texts = getAlertTexts(lost, copied, loading, silent, copied, lost);
  expect(texts.sort()).toEqual([
    connectionAlertText,
    ...Array(2).fill("You've successfully copied card"),
  ]);
});
