import { buffers, eventChannel } from "redux-saga";
import type { FeedMessage, FeedSubscription } from "@/client/ActivityFeed";
import { ActivityType } from "@/client/entityEnums";
import { reportError } from "@/client/reportError";
import { ActivityFeed, ReconnectHandler, VendaroClient } from "@/client/serviceContainer";
import { hasErrorCode } from "@/client/serviceErrors";
import { checklistsActions } from "@/models/cards/checklists/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { hasUnsavedText } from "@/models/chat/messages/hasUnsavedText";
import { DesktopAppBridge } from "@/models/live/web/DesktopAppBridge";
import { projectsActions } from "@/models/spaces/projects/actions";
import { jobStatusActions } from "@/models/workspaces/jobs/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { AnyAction } from "@/store/actions";
import { batchActions } from "@/store/batchActions";
import { editsActions } from "@/store/edits/actions";
import {
  rememberBufferedChange,
  rememberChange,
  handleFeedRestored,
} from "@/store/edits/recentChanges";
import {
  cps,
  delay,
  fork,
  put,
  select,
  take,
  takeFrom,
  takeLatest,
  waitForRetryTime,
  type Workflow,
} from "@/store/effects";
import { ResponseCode } from "@/store/requests/requestEnums";
import { entityActions } from "./actions";
import { selectFollowUpActions } from "./followUpActions";
import { getActionFromActivity } from "./feedTable";
import { onControlCommand } from "./onControlCommand";

/** Initial capacity for received messages. The buffer grows, so that no message is dropped. */
const FEED_BUFFER_SIZE = 100;

/** Time in milliseconds for which changes are buffered. They then reach the store together. */
const FEED_FLUSH_DELAY = 500;

/** Time to wait after a 401 response, because a restarting service may refuse valid sessions. */
const SERVICE_RESTART_TIME_MS = 3000;

/**
 * Workflows wait for these actions, so don't batch them. Actions that arrive during a fetch are
 * dispatched again after the fetch, so the workflows must tolerate repeated actions.
 */
const immediateFeedActionTypes: readonly string[] = [
  messagesActions.onCreateMessageData,
  messagesActions.onRemoveMessageData,
  projectsActions.onRemoveProjectPerson,
  messagesActions.onUpdateMessageReadData,
  checklistsActions.onUpdateChecklistItemData,
  messagesActions.onCreateMessageAttachmentsIds,
  organizationsActions.onUpdateUserInOrganizationData,
  jobStatusActions.onUpdateJobStatusData,
].map(({ type }) => type);

interface QueuedAction {
  readonly entityId: unknown;
  readonly action: AnyAction;
  readonly onStored: () => void;
}

let queuedFeedActions: QueuedAction[] = [];

/** Keeps the app subscribed to the live feed while a user is signed in. */
export function* activityFeedWorkflow(): Workflow {
  // Drop changes that were buffered for the previous user.
  queuedFeedActions = [];
  yield* takeLatest(entityActions.onInitActivityFeed, runActivityFeed);
}

function* runActivityFeed(): Workflow {
  try {
    const subscription = yield* cps(ActivityFeed.subscribe);
    const consumer = yield* fork(consumeFeedActivities, subscription);
    yield* put(entityActions.onInitActivityFeedSuccess());
    yield* take(entityActions.onCloseActivityFeed);
    consumer.cancel();
  } catch (error) {
    reportError(error);
    yield* put(entityActions.onInitActivityFeedFailure());
  }
}

/** Wraps a feed message, because an unwrapped message with a certain `type` closes the channel. */
interface ReceivedActivity {
  /** Undefined if the feed has just reconnected. */
  readonly activity?: FeedMessage;
}

const createFeedEventChannel = (subscription: FeedSubscription) =>
  eventChannel<ReceivedActivity>((emit) => {
    const receive = (activity: FeedMessage) => emit({ activity });
    subscription.on("message", receive);
    subscription.on("controlCommand", receive);
    subscription.on("error", reportError);
    subscription.on("reconnected", () => {
      emit({});
      handleFeedRestored();
      ReconnectHandler.onReconnect();
    });
    return subscription.unsubscribe;
  }, buffers.expanding(FEED_BUFFER_SIZE));

/**
 * Reconnects the feed when the user returns to the app or the device is online again. Without this,
 * the user would wait for the next automatic attempt.
 */
function* reconnectOnRetrySignal(subscription: FeedSubscription): Workflow {
  let isLost = false;
  subscription.on("closed", () => (isLost = true));
  subscription.on("welcomed", () => (isLost = false));
  while (true) {
    yield* waitForRetryTime();
    if (!isLost) continue;
    subscription.reconnect();
    yield* fork(checkSession);
  }
}

/** Checks whether the session has ended. The feed doesn't say why it closed, so send a request. */
function* checkSession(): Workflow {
  try {
    yield* cps(VendaroClient.restApiClient.getCurrentUser);
  } catch (error) {
    if (!hasErrorCode(error, ResponseCode.UNAUTHORIZED)) return;
    yield* delay(SERVICE_RESTART_TIME_MS);
    // If the restart takes longer, idle devices would sign out. So wait up to half a minute more.
    yield* waitForRetryTime();
    // Keep the session while the user is typing, because signing out would delete the text. When
    // the text is sent, the service refuses the request, and the session is checked again.
    if (!(yield* select(hasUnsavedText))) yield* put(editsActions.onCheckSession());
  }
}

function* consumeFeedActivities(subscription: FeedSubscription): Workflow {
  const channel = createFeedEventChannel(subscription);
  try {
    yield* fork(reconnectOnRetrySignal, subscription);
    // Store changes that are still buffered from the previous subscription.
    if (queuedFeedActions.length > 0) yield* fork(flushQueuedFeedActions);
    while (true) {
      const { activity } = yield* takeFrom(channel);
      try {
        // After a reconnect, store buffered changes now. Later, they would overwrite newer data.
        yield* activity ? handleActivity(activity) : storeQueuedActions(() => true);
      } catch (error) {
        reportError(error);
      }
    }
  } finally {
    channel.close();
  }
}

function* handleActivity(activity: FeedMessage): Workflow {
  // Only the web client's desktop app needs these messages. Phones receive push notifications.
  if (activity.type === ActivityType.PUSH_NOTIFICATION) {
    DesktopAppBridge.sendPushNotification(activity);
    return;
  }
  if (activity.type === ActivityType.CONTROL_COMMAND) {
    yield* onControlCommand(activity);
    return;
  }

  const action = getActionFromActivity(activity);
  if (!action) return;
  const entityId = activity["entityId"];
  if (immediateFeedActionTypes.includes(action.type)) {
    rememberChange(action);
    // First store buffered changes to this entity. Later, they would overwrite this newer change.
    yield* storeQueuedActions((queued) => queued.entityId === entityId);
    yield* put(action);
  } else {
    queuedFeedActions.push({ entityId, action, onStored: rememberBufferedChange(action) });
    yield* fork(flushQueuedFeedActions);
  }
}

function* flushQueuedFeedActions(): Workflow {
  yield* delay(FEED_FLUSH_DELAY);
  yield* storeQueuedActions(() => true);
}

function* storeQueuedActions(isDue: (queued: QueuedAction) => boolean): Workflow {
  const due = queuedFeedActions.filter(isDue);
  const feedActions = due.map(({ action }) => action);
  const [first, ...others] = feedActions;
  if (!first) return;
  queuedFeedActions = queuedFeedActions.filter((queued) => !isDue(queued));
  try {
    const before = yield* select((state) => state);
    yield* put(others.length === 0 ? first : batchActions(feedActions));
    for (const { onStored } of due) onStored();
    const followUpActions = yield* select(selectFollowUpActions, before, feedActions);
    for (const consequence of followUpActions) yield* put(consequence);
  } catch (error) {
    reportError(error);
  }
}
