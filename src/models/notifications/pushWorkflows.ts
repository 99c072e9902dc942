import { reportError } from "@/client/reportError";
import { localStorage, PushNotificationsClient, VendaroClient } from "@/client/serviceContainer";
import { currentUserActions } from "@/models/accounts/currentUser/actions";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { DesktopAppBridge } from "@/models/live/web/DesktopAppBridge";
import { call, cps, put, race, select, take, type Workflow } from "@/store/effects";
import { generateUuid } from "@/store/ids";
import { requestActions } from "@/store/requests/actions";
import { RequestStatus } from "@/store/requests/requestEnums";
import { trackRequest } from "@/store/requests/trackRequest";
import type { NotificationsAction } from "./actions";
import { DeviceType } from "./notificationEnums";

const { restApiClient } = VendaroClient;

/** Storage key for the id under which the service sends push messages to this device. */
const DEVICE_ID_STORAGE_KEY = "deviceId";

/** Registers this device for push messages to the signed-in user. */
export function* onUnmutePushNotifications(): Workflow {
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  // The system may change the push id while nobody is signed in. The next sign-in registers it.
  if (!userId) return;
  // Cancel the registration at sign-out, or it could turn push messages on again afterwards.
  yield* race(registerDevice(userId), take(currentUserActions.onSignOut));
}

function* registerDevice(userId: string): Workflow {
  yield* trackRequest("updateUserPushDevice", userId, function* () {
    const storedId = yield* cps(localStorage.getItem, DEVICE_ID_STORAGE_KEY);
    const device = DesktopAppBridge.isDesktopApp()
      ? getDesktopDeviceInfo(storedId)
      : yield* call(PushNotificationsClient.getDeviceInfo);
    yield* storeDeviceId(device?.deviceId);
    if (device?.deviceId) {
      yield* cps(restApiClient.updateUserPushDevice, device.deviceId, device.deviceType);
    } else if (storedId) {
      yield* cps(restApiClient.deleteUserPushDevice, storedId);
    }
  });
}

/** Desktop apps have no push id, so create one. Some devices stored the text "null" by mistake. */
const getDesktopDeviceInfo = (storedId: string | null) => ({
  deviceId: storedId && storedId !== "null" ? storedId : generateUuid("device"),
  deviceType: DeviceType.DESKTOP_APP,
});

/** Ends this device's push registration. Throws no errors, so that signing out can continue. */
export function* onMutePushNotifications(): Workflow {
  const requestType = "deleteUserPushDevice";
  try {
    const deviceId = yield* cps(localStorage.getItem, DEVICE_ID_STORAGE_KEY);
    const userId = yield* select(usersSelectors.selectCurrentUserId);
    yield* trackRequest(requestType, deviceId, function* () {
      if (userId && deviceId) yield* cps(restApiClient.deleteUserPushDevice, deviceId);
    });
  } catch (error) {
    reportError(error);
    yield* put(
      requestActions.onSetRequestStatus(requestType, null, RequestStatus.FAILURE, { error }),
    );
  }
}

/** Reads the push id from the system, and stores it on the device. */
export function* onGetCurrentDeviceId(): Workflow<string | null> {
  try {
    const device = yield* call(PushNotificationsClient.getDeviceInfo);
    return yield* storeDeviceId(device?.deviceId);
  } catch (error) {
    reportError(error);
    return null;
  }
}

export function* onSetCurrentDeviceId({
  payload: { deviceId },
}: NotificationsAction<"onSetCurrentDeviceId">): Workflow<string | null> {
  try {
    return yield* storeDeviceId(deviceId);
  } catch (error) {
    reportError(error);
    return null;
  }
}

/** Stores the push id. Without an id, deletes the stored one. */
function* storeDeviceId(deviceId: string | null | undefined): Workflow<string | null> {
  if (deviceId) yield* cps(localStorage.setItem, DEVICE_ID_STORAGE_KEY, deviceId);
  else yield* cps(localStorage.removeItem, DEVICE_ID_STORAGE_KEY);
  return deviceId || null;
}
