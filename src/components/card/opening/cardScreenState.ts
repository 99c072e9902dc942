import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { projectWithPeopleRequestType } from "@/models/spaces/organizationProjectsQueries";
import { projectsSelectors } from "@/models/spaces/selectors";
import { RequestStatus } from "@/store/requests/requestEnums";
import { requestSelectors } from "@/store/requests/selectors";
import type { RootState } from "@/store/rootState";

/** State of a card's screen. Only "open" shows the card. */
export type CardScreenState = "loading" | "open" | "forbidden" | "failed";

export const getCardDetailsRequest = (taskId: string) =>
  ({ requestType: "getTaskDetails", objectId: taskId }) as const;

export const getSpaceRequest = (projectId: string | undefined) => ({
  requestType: projectWithPeopleRequestType,
  objectId: projectId,
});

const selectCardCreationStatus = (state: RootState, taskId: string) =>
  requestSelectors.selectRequestStatus(state, { requestType: "createTask", objectId: taskId });

/** Whether the service is still creating the card. A fetch of the card would fail until then. */
export const selectIsCardBeingCreated = (state: RootState, taskId: string) =>
  selectCardCreationStatus(state, taskId) === RequestStatus.LOADING;

/** Returns the list's ID if the list is not in the store. Notifications contain only the ID. */
export function selectMissingListId(state: RootState, taskId: string): string | undefined {
  const listId = listsDomainSelectors.selectListIdByTaskId(state).get(taskId);
  const isKnown = listsDomainSelectors.selectListIsArchivedStatuses(state).has(listId ?? "");
  return isKnown ? undefined : listId;
}

export function selectMissingSpaceId(state: RootState, taskId: string): string | undefined {
  const projectId = tasksSelectors.selectProjectIdByTaskId(state, { taskId });
  return projectsSelectors.selectProject(state, { projectId }) ? undefined : projectId;
}

export function selectCardScreenState(state: RootState, taskId: string): CardScreenState {
  const details = getCardDetailsRequest(taskId);
  const status = requestSelectors.selectRequestStatus(state, details);
  if (requestSelectors.selectRequestIsRefused(state, details)) {
    // If the service could not create the card, that is a failure, and not missing access.
    return selectCardCreationStatus(state, taskId) === RequestStatus.FAILURE
      ? "failed"
      : "forbidden";
  }
  if (tasksSelectors.selectHasAccessToTask(state, { taskId })) {
    const isFirstLoad = requestSelectors.selectIsRequestNotFinishedInitially(state, details);
    return isFirstLoad && !selectCardCreationStatus(state, taskId) ? "loading" : "open";
  }
  if (status === RequestStatus.FAILURE) return "failed";
  if (status !== RequestStatus.SUCCESS || selectMissingListId(state, taskId)) return "loading";

  // The service has returned the card, but the user's access depends on the card's space. If the
  // space is not in the store, wait until it has been fetched.
  const unknownSpaceId = selectMissingSpaceId(state, taskId);
  if (!unknownSpaceId) return "forbidden";
  const space = getSpaceRequest(unknownSpaceId);
  if (!requestSelectors.selectIsRequestFinished(state, space)) return "loading";
  return requestSelectors.selectRequestIsFailure(state, space) &&
    !requestSelectors.selectRequestIsRefused(state, space)
    ? "failed"
    : "forbidden";
}

/**
 * Returns the state of a card's description and checklist, which the response for a board does not
 * contain. Once loaded, they stay visible during later fetches, even if a fetch fails.
 */
export function selectCardDetailsState(state: RootState, taskId: string): CardScreenState {
  const opening = selectCardScreenState(state, taskId);
  const details = getCardDetailsRequest(taskId);
  const areKnown =
    !!selectCardCreationStatus(state, taskId) ||
    requestSelectors.selectRequestIsSuccess(state, details) ||
    (requestSelectors.isRequestRepeated(state, details) &&
      tasksDomainSelectors.selectTaskDescriptionsDomain(state).has(taskId));
  if (opening !== "open" || areKnown) return opening;
  return requestSelectors.selectRequestIsFailure(state, details) ? "failed" : "loading";
}
