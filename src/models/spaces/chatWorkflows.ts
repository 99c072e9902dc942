import { EntityType } from "@/client/entityEnums";
import { VendaroClient } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import type { MessagesAction } from "@/models/chat/messages/actions";
import { messagesSelectors } from "@/models/chat/messages/selectors";
import { entitySelectors } from "@/models/live/entities/selectors";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { cps, delay, put, select, waitFor, type Workflow } from "@/store/effects";
import { requestSelectors } from "@/store/requests/selectors";
import { trackRequest } from "@/store/requests/trackRequest";
import { generateTimeBetween, shortDebounceTime } from "@/store/time";
import { projectsActions, type ProjectsAction } from "./projects/actions";
import { viewStateSelectors } from "./projects/viewStateSelectors";

const { restApiClient } = VendaroClient;
const { selectCurrentUserId } = usersSelectors;

// What happens in the chats of spaces and conversations, as far as the side menu shows it

/** Somebody else's message waits to be read. */
export function* onCreateMessageData({
  objectId,
  organizationId,
  message,
}: MessagesAction<"onCreateMessageData">): Workflow {
  const isOwn = message.userId === (yield* select(selectCurrentUserId));
  if (isOwn || message.containerType !== EntityType.PROJECT_DATA) return;
  yield* put(projectsActions.onSetProjectHasUnreadMessages(objectId, true));
  if (organizationId) {
    yield* put(projectsActions.onSetOrganizationIdByProjectId(objectId, organizationId));
  }
}

/** Everybody's phone hears of it at once, so each waits for a while of up to so many milliseconds. */
const DELETION_PATIENCE = 10_000;

/** Perhaps it was all that waited to be read. One question serves all that is deleted until then. */
export function* onRemoveMessageData({
  objectId,
}: MessagesAction<"onRemoveMessageData">): Workflow {
  const project = { projectId: objectId };
  if (!(yield* select(viewStateSelectors.selectProjectHasUnreadMessages, project))) return;
  yield* delay(generateTimeBetween(0, DELETION_PATIENCE));
  yield* put(projectsActions.onCheckUnreadMarks());
}

type ReadMark = Pick<
  MessagesAction<"onUpdateMessageReadData">,
  "containerType" | "containerId" | "messageId" | "userId" | "messageUserId"
>;

/** The person has read up to a message, here or on another phone. */
export function* onMessageRead({
  containerType,
  containerId,
  messageId,
  userId,
  messageUserId,
}: ReadMark): Workflow {
  const currentUserId = yield* select(selectCurrentUserId);
  if (containerType !== EntityType.PROJECT_DATA || userId !== currentUserId) return;
  const messageIds = yield* select(messagesSelectors.selectObjectMessageIdsInOrder, {
    objectId: containerId,
  });
  if (!messageIds.includes(messageId)) {
    // Only the service knows whether others came after it.
    yield* put(projectsActions.onCheckUnreadMarks());
    return;
  }
  const isLast = messageId === messageIds.at(-1);
  if (isLast || messageUserId !== currentUserId) {
    yield* put(projectsActions.onSetProjectHasUnreadMessages(containerId, !isLast));
  }
}

/** Asks once for all that is told together, and not before the last question is answered. */
export function* onCheckUnreadMarks(): Workflow {
  const { organizationId: objectId } = yield* select(selectCurrentIds);
  const request = { requestType: "getOrganizationProjectsHaveUnreadMessages", objectId } as const;
  yield* waitFor((state) => !requestSelectors.selectRequestIsLoading(state, request));
  yield* delay(shortDebounceTime); // with an answer, all that was told since its question comes again
  // Perhaps somebody else has deleted a message: whoever has done nothing hears of no error.
  yield* put(projectsActions.onGetOrganizationProjectsHaveUnreadMessages(true));
}

export function* onCreateMessageAttachmentsIds({
  containerId,
  messageAttachmentsIds,
}: MessagesAction<"onCreateMessageAttachmentsIds">): Workflow {
  const entityType = yield* select(entitySelectors.selectEntityType, { entityId: containerId });
  if (entityType !== EntityType.PROJECT_DATA) return;
  yield* put(projectsActions.onBatchProjectFileIds(messageAttachmentsIds, containerId));
}

/** Tells the service that the person has opened a space. If it does not hear, nobody misses it. */
export function* onSetProjectLatestVisit({
  payload: { projectId },
}: ProjectsAction<"onSetProjectLatestVisit">): Workflow {
  yield* trackRequest(
    "setProjectLatestVisist",
    projectId,
    function* () {
      yield* cps(restApiClient.setProjectLatestVisit, projectId);
    },
    { isQuiet: true },
  );
}
