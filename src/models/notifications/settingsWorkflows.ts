import { UserTracker, VendaroClient } from "@/client/serviceContainer";
import { UserTrackerEvent } from "@/client/UserTrackerEvent";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { edit, send } from "@/store/edits/edit";
import { cps, put, select, type Workflow } from "@/store/effects";
import { requestSelectors } from "@/store/requests/selectors";
import { trackFetch, trackRequest } from "@/store/requests/trackRequest";
import { notificationsActions, type NotificationsAction } from "./actions";
import { NotificationMethod, notificationMethodTrackingNames } from "./notificationEnums";

const { restApiClient } = VendaroClient;

// The user's notification settings in the workspace

/** Fetches the settings of the current workspace, unless they were already fetched. */
export function* onFetchNotificationSettings(): Workflow {
  const requestType = "getNotificationsSettings";
  const { organizationId } = yield* select(selectCurrentIds);
  const request = { requestType, objectId: organizationId } as const;
  if (!(yield* select(requestSelectors.selectIsRequestRepeatable, request))) return;
  yield* trackFetch(
    requestType,
    organizationId,
    function* () {
      const settings = yield* cps(restApiClient.getNotificationsSettings, organizationId);
      // The store has one workspace's settings, so ignore the response after a workspace switch.
      const current = yield* select(selectCurrentIds);
      if (settings && current.organizationId === organizationId) {
        yield* put(notificationsActions.onCreateNotificationsSettingsData(settings));
      }
    },
    { isVital: true },
  );
}

export function* onUpdateNotificationSettings(
  action: NotificationsAction<"onUpdateNotificationSettings">,
): Workflow {
  const { notificationMethod, isEnabled } = action.payload;
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackRequest("updateNotificationsSettings", organizationId, function* () {
    yield* edit([action], () =>
      send(restApiClient.updateNotificationsSettings, organizationId, {
        [notificationMethod]: isEnabled,
      }),
    );
    if (notificationMethod === NotificationMethod.PUSH && isEnabled) {
      yield* put(notificationsActions.onUnmutePushNotifications());
    }
    UserTracker.track(UserTrackerEvent.settingChanged, {
      what: notificationMethodTrackingNames[notificationMethod],
      value: isEnabled ? "on" : "off",
    });
  });
}

// Notification settings of spaces and conversations

export function* onFetchChatNotificationSettingsTypes(): Workflow {
  const { organizationId } = yield* select(selectCurrentIds);
  yield* trackFetch(
    "fetchChatNotificationSettingsTypes",
    organizationId,
    function* () {
      const levels = yield* cps(restApiClient.fetchChatNotificationSettingsTypes);
      yield* put(notificationsActions.onFetchChatNotificationSettingsTypesSuccess(levels));
    },
    { isVital: true },
  );
}

export function* onSetChatNotificationSettingsType({
  payload: { objectId, chatNotificationSettingsType },
}: NotificationsAction<"onSetChatNotificationSettingsType">): Workflow {
  const level = [objectId, chatNotificationSettingsType] as const;
  yield* trackRequest(
    "setChatNotificationSettingsType",
    objectId,
    function* () {
      yield* edit([notificationsActions.onSetChatNotificationSettingsTypeSuccess(...level)], () =>
        send(restApiClient.setChatNotificationSettingsType, ...level),
      );
    },
    { data: { objectId, chatNotificationSettingsType } },
  );
}
