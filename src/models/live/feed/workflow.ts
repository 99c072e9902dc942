import { buffers, eventChannel } from "redux-saga";
import type { FeedMessage, FeedSubscription } from "@/client/ActivityFeed";
import { ActivityType } from "@/client/entityEnums";
import { reportError } from "@/client/reportError";
import { ActivityFeed, ReconnectHandler, VendaroClient } from "@/client/serviceContainer";
import { isRefusal } from "@/client/serviceErrors";
import { checklistsActions } from "@/models/cards/checklists/actions";
import { messagesActions } from "@/models/chat/messages/actions";
import { isAnythingTyped } from "@/models/chat/messages/isAnythingTyped";
import { DesktopAppBridge } from "@/models/live/web/DesktopAppBridge";
import { projectsActions } from "@/models/spaces/projects/actions";
import { jobStatusActions } from "@/models/workspaces/jobs/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import type { AnyAction } from "@/store/actions";
import { batchActions } from "@/store/batchActions";
import { editsActions } from "@/store/edits/actions";
import { queueNews, rememberNews, startAfterGap } from "@/store/edits/news";
import {
  cps,
  delay,
  fork,
  put,
  select,
  take,
  takeFrom,
  takeLatest,
  wakeUp,
  type Workflow,
} from "@/store/effects";
import { ResponseCode } from "@/store/requests/requestEnums";
import { entityActions } from "./actions";
import { selectConsequences } from "./consequences";
import { getActionFromActivity } from "./feedTable";
import { onControlCommand } from "./onControlCommand";

/** Room for so many messages at first; it grows, and none is dropped. */
const FEED_BUFFER_SIZE = 100;

/** Changes wait this long for others, to reach the store together. */
const FEED_FLUSH_DELAY = 500;

/** While it restarts, the service may know no session for at least this long. */
const RESTART_TIME = 3000;

/**
 * Workflows wait for these, and would not see them in a batch. Each must bear to hear of one again:
 * after a fetch, what was told since the question comes once more.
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

/** Keeps one subscription to the live feed while a person is signed in. */
export function* activityFeedWorkflow(): Workflow {
  // After a sign-out, what waits was meant for somebody else.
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

/** An object of its own: a message could have the type by which a channel is told to end. */
interface Received {
  /** Nothing when the feed is back after a loss. */
  readonly activity?: FeedMessage;
}

const createFeedEventChannel = (subscription: FeedSubscription) =>
  eventChannel<Received>((emit) => {
    const receive = (activity: FeedMessage) => emit({ activity });
    subscription.on("message", receive);
    subscription.on("controlCommand", receive);
    subscription.on("error", reportError);
    subscription.on("reconnected", () => {
      emit({});
      startAfterGap();
      ReconnectHandler.onReconnect();
    });
    return subscription.unsubscribe;
  }, buffers.expanding(FEED_BUFFER_SIZE));

/** A phone loses the feed in the background. Whoever comes back does not wait for the next try. */
function* reconnectOnWakeUp(subscription: FeedSubscription): Workflow {
  let isLost = false;
  subscription.on("closed", () => (isLost = true));
  subscription.on("welcomed", () => (isLost = false));
  while (true) {
    yield* wakeUp();
    if (!isLost) continue;
    subscription.reconnect();
    yield* fork(checkSession);
  }
}

/** A session that has ended elsewhere gets no feed any more, and only the answer to a question says why. */
function* checkSession(): Workflow {
  try {
    yield* cps(VendaroClient.restApiClient.getCurrentUser);
  } catch (error) {
    if (!isRefusal(error, ResponseCode.UNAUTHORIZED)) return;
    yield* delay(RESTART_TIME);
    // Longer restarts would sign out idle devices, so wait until the user is back or half a minute has passed.
    yield* wakeUp();
    // What is being typed would be lost. Once it is sent, the service says the same.
    if (!(yield* select(isAnythingTyped))) yield* put(editsActions.onUnknownPerson());
  }
}

function* consumeFeedActivities(subscription: FeedSubscription): Workflow {
  const channel = createFeedEventChannel(subscription);
  try {
    yield* fork(reconnectOnWakeUp, subscription);
    // The run before may have had no time for some.
    if (queuedFeedActions.length > 0) yield* fork(flushQueuedFeedActions);
    while (true) {
      const { activity } = yield* takeFrom(channel);
      try {
        // What came before the loss must not undo what is fetched after it.
        yield* activity ? handleActivity(activity) : putQueued(() => true);
      } catch (error) {
        reportError(error);
      }
    }
  } finally {
    channel.close();
  }
}

function* handleActivity(activity: FeedMessage): Workflow {
  // Phones get their pushes from the system.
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
    rememberNews(action);
    // What came before it on the same thing must not undo it later.
    yield* putQueued((queued) => queued.entityId === entityId);
    yield* put(action);
  } else {
    queuedFeedActions.push({ entityId, action, onStored: queueNews(action) });
    yield* fork(flushQueuedFeedActions);
  }
}

function* flushQueuedFeedActions(): Workflow {
  yield* delay(FEED_FLUSH_DELAY);
  yield* putQueued(() => true);
}

function* putQueued(isDue: (queued: QueuedAction) => boolean): Workflow {
  const due = queuedFeedActions.filter(isDue);
  const news = due.map(({ action }) => action);
  const [first, ...others] = news;
  if (!first) return;
  queuedFeedActions = queuedFeedActions.filter((queued) => !isDue(queued));
  try {
    const before = yield* select((state) => state);
    yield* put(others.length === 0 ? first : batchActions(news));
    for (const { onStored } of due) onStored();
    const consequences = yield* select(selectConsequences, before, news);
    for (const consequence of consequences) yield* put(consequence);
  } catch (error) {
    reportError(error);
  }
}
