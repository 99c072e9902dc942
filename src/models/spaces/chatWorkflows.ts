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
 * Maximum delay in milliseconds between the deletion of a message and the check for unread
 * messages. The delay is random, so that not all devices send a request at once.
 */
const MAX_UNREAD_CHECK_DELAY_MS = 10_000;

/** After a deletion, checks for unread messages. The delay lets one check cover many deletions. */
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

/** After the user has read a message on any device, updates whether its chat is unread. */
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
 * Fetches which chats have unread messages. If such a fetch is already running, waits for its end
 * first. Calls during the wait are ignored, because the new fetch covers them.
 */
export function* onCheckUnreadMessages(): Workflow {
  const { organizationId: objectId } = yield* select(selectCurrentIds);
  const request = { requestType: "getOrganizationProjectsHaveUnreadMessages", objectId } as const;
  yield* waitFor((state) => !requestSelectors.selectRequestIsLoading(state, request));
  // After a fetch, the app applies recent feed messages again, and each of them may trigger this
  // workflow. Wait for all of them, so that a single fetch is enough.
  yield* delay(shortDebounceTime);
  // Show no alert if this fetch fails, because the user did not start it.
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

/** Reports that the user has opened a space. Users don't notice a failure, so show no alert. */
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
