import { EntityType } from "@/client/entityEnums";
import type { AnyAction } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { monotonicTimestamp } from "@/store/time";
import { stateAfter } from "../../../test/state";
import { requestActions } from "./actions";
import { requestReducer, type RequestState } from "./reducer";
import { RequestStatus } from "./requestEnums";
import { generateRequestId } from "./requestId";
import { getRequestTypeWithParams, RequestType } from "./requestType";
import { requestGetters, requestSelectors } from "./selectors";

const { LOADING, SUCCESS, FAILURE } = RequestStatus;
const { onSetRequestStatus, onSetDirtyRequests, onSetContainerAccessLossTimestamp } =
  requestActions;

beforeEach(() => void jest.useFakeTimers({ now: 1000 }));

const record = (status: RequestStatus, error?: unknown) =>
  onSetRequestStatus("getProject", "s1", status, error ? { error } : {});
const request = { requestType: RequestType.getProject, objectId: "s1" };

test.each([
  ["getProject", "s1", "getProject::s1"],
  ["getProject", "", "getProject::"],
  ["getProject", undefined, "getProject"],
  ["getCustomFields", ["project", "s1"], "getCustomFields::project::s1"],
  ["getProject", [], "getProject"],
  ["getProjectViewData?fetchArchived=false", "s1", "getProjectViewData::s1?fetchArchived=false"],
  ["getProject?", "s1", "getProject::s1"],
] as const)("the id of a %s request for the object %j is %s", (requestType, objectId, id) => {
  expect(generateRequestId(requestType, objectId)).toBe(id);
});

test("sorts and encodes the query of a request type", () => {
  const type = getRequestTypeWithParams("getOrganizationProjects", {
    projectType: ["direct-chat", "", "a,b"],
    isMember: true,
    metadata: [],
    name: "it's",
    status: undefined,
  });
  expect(type).toBe(
    "getOrganizationProjects?isMember=true&name=it%27s&projectType=direct-chat,a%2Cb",
  );
  expect(getRequestTypeWithParams("getProject", { status: null })).toBe("getProject");
});

test.each<[string, readonly AnyAction[], boolean]>([
  ["first request", [], true],
  ["no response yet", [record(LOADING)], false],
  ["successful request", [record(LOADING), record(SUCCESS)], false],
  ["failed request", [record(LOADING), record(FAILURE)], true],
  ["outdated data", [record(LOADING), record(SUCCESS), onSetDirtyRequests()], true],
  [
    "outdated data that is already being fetched",
    [record(SUCCESS), onSetDirtyRequests(), record(LOADING)],
    false,
  ],
  ["after a workspace switch", [record(SUCCESS), appActions.onCleanModels()], true],
])("sends a request unless it is loading or up to date: %s", (_name, actions, isRepeatable) => {
  expect(requestSelectors.selectIsRequestRepeatable(stateAfter(...actions), request)).toBe(
    isRepeatable,
  );
});

test("repeats a space's request only once after the user has lost access to the space", () => {
  const container = { containerType: EntityType.PROJECT_DATA, containerId: "s1" };
  const isRepeatable = (state: RequestState) =>
    requestGetters.isRepeatableIn(state, generateRequestId("getProject", "s1"), container);
  const fetched = requestReducer(undefined, record(SUCCESS));
  const loss = onSetContainerAccessLossTimestamp("project", "s1", monotonicTimestamp());
  const lost = requestReducer(fetched, loss);
  jest.setSystemTime(0);
  const fetchedAgain = requestReducer(lost, record(SUCCESS));
  expect([fetched, lost, fetchedAgain].map(isRepeatable)).toEqual([false, true, false]);
});

test("keeps the error of a failed request while the request is repeated", () => {
  const error = { params: { statusCode: 403 } };
  const state = stateAfter(record(LOADING), record(FAILURE, error), record(LOADING));
  expect(requestSelectors.selectRequestIsLoadingInitially(state, request)).toBe(false);
  expect(requestSelectors.selectIsForbiddenError(state, request)).toBe(true);
});
