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
import { requestById, requestSelectors } from "./selectors";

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
] as const)("creates the request id of %s with object id %j", (requestType, objectId, id) => {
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
  ["sends a request that was never sent before", [], true],
  ["does not repeat a request that has no response yet", [record(LOADING)], false],
  ["does not repeat a successful request", [record(LOADING), record(SUCCESS)], false],
  ["repeats a failed request", [record(LOADING), record(FAILURE)], true],
  [
    "repeats a request whose data is outdated",
    [record(LOADING), record(SUCCESS), onSetDirtyRequests()],
    true,
  ],
  [
    "does not repeat an outdated request that is already being repeated",
    [record(SUCCESS), onSetDirtyRequests(), record(LOADING)],
    false,
  ],
  [
    "repeats a request after a workspace switch",
    [record(SUCCESS), appActions.onCleanModels()],
    true,
  ],
])("%s", (_name, actions, isRepeatable) => {
  expect(requestSelectors.selectIsRequestRepeatable(stateAfter(...actions), request)).toBe(
    isRepeatable,
  );
});

test("fetches a space once after access to it was lost, even if the clock is set back", () => {
  const container = { containerType: EntityType.PROJECT_DATA, containerId: "s1" };
  const isRepeatable = (state: RequestState) =>
    requestById.isRepeatableIn(state, generateRequestId("getProject", "s1"), container);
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
