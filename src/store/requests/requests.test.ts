import { EntityType } from "@/client/entityEnums";
import type { AnyAction } from "@/store/actions";
import { appActions } from "@/store/app/actions";
import { stateAfter } from "../../../test/state";
import { requestActions } from "./actions";
import { RequestStatus } from "./requestEnums";
import { generateRequestId } from "./requestId";
import { getRequestTypeWithParams, RequestType } from "./requestType";
import { requestSelectors } from "./selectors";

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
] as const)("the id of %s and %j", (requestType, objectId, id) => {
  expect(generateRequestId(requestType, objectId)).toBe(id);
});

test("the query of a request type is sorted and encoded", () => {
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
  ["never done", [], true],
  ["under way", [record(LOADING)], false],
  ["done", [record(LOADING), record(SUCCESS)], false],
  ["failed", [record(LOADING), record(FAILURE)], true],
  ["marked", [record(LOADING), record(SUCCESS), onSetDirtyRequests()], true],
  ["marked and under way again", [record(SUCCESS), onSetDirtyRequests(), record(LOADING)], false],
  ["of a workspace left", [record(SUCCESS), appActions.onCleanModels()], true],
])("whether a request is repeated that is %s", (_name, actions, isRepeatable) => {
  expect(requestSelectors.selectIsRequestRepeatable(stateAfter(...actions), request)).toBe(
    isRepeatable,
  );
});

test("what lies in a space is fetched anew once access to the space was lost since", () => {
  const container = { containerType: EntityType.PROJECT_DATA, containerId: "s1" };
  const isRepeatable = (lostAt: number) =>
    requestSelectors.selectIsEntityContainedRequestRepeatable(
      stateAfter(record(SUCCESS), onSetContainerAccessLossTimestamp("project", "s1", lostAt)),
      { ...request, ...container },
    );
  expect([isRepeatable(1000), isRepeatable(1001)]).toEqual([false, true]);
});

test("an old error outlives a later success, and the second load is no first one", () => {
  const error = { params: { statusCode: 403 } };
  const state = stateAfter(record(LOADING), record(FAILURE, error), record(LOADING));
  expect(requestSelectors.selectRequestIsLoadingInitially(state, request)).toBe(false);
  expect(requestSelectors.selectIsForbiddenError(state, request)).toBe(true);
});
