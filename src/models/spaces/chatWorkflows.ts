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

// These workflows update spaces and conversations after changes in their chats.

/** Marks a chat as unread when another user has written a message in it. */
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

/**
 * Maximum delay in milliseconds between a deletion and the check for unread messages. The delay is
 * random, because all devices receive the deletion at the same time.
 */
const MAX_UNREAD_CHECK_DELAY_MS = 10_000;

/**
 * Checks after a random delay whether a chat still has unread messages. Further deletions during
 * the delay start no check of their own.
 */
export function* onRemoveMessageData({
  objectId,
}: MessagesAction<"onRemoveMessageData">): Workflow {
  const project = { projectId: objectId };
  if (!(yield* select(viewStateSelectors.selectProjectHasUnreadMessages, project))) return;
  yield* delay(generateTimeBetween(0, MAX_UNREAD_CHECK_DELAY_MS));
  yield* put(projectsActions.onCheckUnreadMessages());
}

type ReadMark = Pick<
  MessagesAction<"onUpdateMessageReadData">,
  "containerType" | "containerId" | "messageId" | "userId" | "messageUserId"
>;

/** Updates whether a chat has unread messages after the user has read it on any device. */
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
    // The message is not loaded, so only the service knows whether newer messages follow it.
    yield* put(projectsActions.onCheckUnreadMessages());
    return;
  }
  const isLast = messageId === messageIds.at(-1);
  if (isLast || messageUserId !== currentUserId) {
    yield* put(projectsActions.onSetProjectHasUnreadMessages(containerId, !isLast));
  }
}

/**
 * Fetches which chats have unread messages, but not before the previous fetch has finished. Until
 * then, further calls are ignored, because this fetch covers them.
 */
export function* onCheckUnreadMessages(): Workflow {
  const { organizationId: objectId } = yield* select(selectCurrentIds);
  const request = { requestType: "getOrganizationProjectsHaveUnreadMessages", objectId } as const;
  yield* waitFor((state) => !requestSelectors.selectRequestIsLoading(state, request));
  // After a fetch, recent feed messages are applied again, which may trigger this check again. Wait
  // for them, so that one more fetch covers all.
  yield* delay(shortDebounceTime);
  // Show no alert if this fails. The reason for the fetch may be a deletion by another user, which
  // this user knows nothing about.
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

/**
 * Reports to the service that the user has opened a space. A failure shows no alert, because the
 * user would not notice the missing visit.
 */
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
