import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { projectWithPeopleRequestType } from "@/models/spaces/organizationProjectsQueries";
import { projectsSelectors } from "@/models/spaces/selectors";
import { RequestStatus } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

/** What a screen shows of a card. */
export type CardOpening = "loading" | "open" | "forbidden" | "failed";

export const detailsRequest = (taskId: string) =>
  ({ requestType: "getTaskDetails", objectId: taskId }) as const;

export const spaceRequest = (projectId: string | undefined) => ({
  requestType: projectWithPeopleRequestType,
  objectId: projectId,
});

const creationOf = (state: RootState, taskId: string) =>
  requestSelectors.selectRequestStatus(state, { requestType: "createTask", objectId: taskId });

/** The service does not know it yet, and would refuse to tell of it. */
export const selectIsCardBeingCreated = (state: RootState, taskId: string) =>
  creationOf(state, taskId) === RequestStatus.LOADING;

/** The list that holds the card, if the phone lacks it. Notifications may have told where it lies. */
export function selectUnknownListId(state: RootState, taskId: string): string | undefined {
  const listId = listsDomainSelectors.selectListIdByTaskId(state).get(taskId);
  const isKnown = listsDomainSelectors.selectListIsArchivedStatuses(state).has(listId ?? "");
  return isKnown ? undefined : listId;
}

export function selectUnknownSpaceId(state: RootState, taskId: string): string | undefined {
  const projectId = tasksSelectors.selectProjectIdByTaskId(state, { taskId });
  return projectsSelectors.selectProject(state, { projectId }) ? undefined : projectId;
}

export function selectCardOpening(state: RootState, taskId: string): CardOpening {
  const details = detailsRequest(taskId);
  const status = requestSelectors.selectRequestStatus(state, details);
  if (requestSelectors.selectRequestIsRefused(state, details)) {
    // Nobody forbids a card that was never made.
    return creationOf(state, taskId) === RequestStatus.FAILURE ? "failed" : "forbidden";
  }
  if (tasksSelectors.selectHasAccessToTask(state, { taskId })) {
    const isFirstLoad = requestSelectors.selectIsRequestNotFinishedInitially(state, details);
    return isFirstLoad && !creationOf(state, taskId) ? "loading" : "open";
  }
  if (status === RequestStatus.FAILURE) return "failed";
  if (status !== RequestStatus.SUCCESS || selectUnknownListId(state, taskId)) return "loading";

  // The service shows the card. Whether the person sees its space is for the phone to judge.
  const unknownSpaceId = selectUnknownSpaceId(state, taskId);
  if (!unknownSpaceId) return "forbidden";
  const space = spaceRequest(unknownSpaceId);
  if (!requestSelectors.selectIsRequestFinished(state, space)) return "loading";
  return requestSelectors.selectRequestIsFailure(state, space) &&
    !requestSelectors.selectRequestIsRefused(state, space)
    ? "failed"
    : "forbidden";
}

/**
 * The same for what a board does not tell of a card: its description and its checklist. Once they are
 * known, a later fetch leaves them in sight, also one that fails.
 */
export function selectCardDetailsOpening(state: RootState, taskId: string): CardOpening {
  const opening = selectCardOpening(state, taskId);
  const details = detailsRequest(taskId);
  const areKnown =
    !!creationOf(state, taskId) ||
    requestSelectors.selectRequestIsSuccess(state, details) ||
    (requestSelectors.isRequestRepeated(state, details) &&
      tasksDomainSelectors.selectTaskDescriptionsDomain(state).has(taskId));
  if (opening !== "open" || areKnown) return opening;
  return requestSelectors.selectRequestIsFailure(state, details) ? "failed" : "loading";
}
