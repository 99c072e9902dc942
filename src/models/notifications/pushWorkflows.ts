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

/** Where the phone remembers under which push id the service knows it. */
const DEVICE_ID_KEY = "deviceId";

/** Registers this phone for the push messages of the signed-in person. */
export function* onUnmutePushNotifications(): Workflow {
  const userId = yield* select(usersSelectors.selectCurrentUserId);
  // The phone can get a new push id at any time. The next sign-in registers it.
  if (!userId) return;
  // Signing out ends the registration: one that is still under way must not come after that.
  yield* race(registerDevice(userId), take(currentUserActions.onSignOut));
}

function* registerDevice(userId: string): Workflow {
  yield* trackRequest("updateUserPushDevice", userId, function* () {
    const storedId = yield* cps(localStorage.getItem, DEVICE_ID_KEY);
    const device = DesktopAppBridge.isDesktopApp()
      ? getDesktopInfo(storedId)
      : yield* call(PushNotificationsClient.getDeviceInfo);
    yield* storeDeviceId(device?.deviceId);
    if (device?.deviceId) {
      yield* cps(restApiClient.updateUserPushDevice, device.deviceId, device.deviceType);
    } else if (storedId) {
      yield* cps(restApiClient.deleteUserPushDevice, storedId);
    }
  });
}

/** A desktop has no push id of its own, so it makes one. Some have stored the text "null". */
const getDesktopInfo = (storedId: string | null) => ({
  deviceId: storedId && storedId !== "null" ? storedId : generateUuid("device"),
  deviceType: DeviceType.DESKTOP_APP,
});

/** Ends the registration. Signing out waits for this, and goes on if the service can't be told. */
export function* onMutePushNotifications(): Workflow {
  const requestType = "deleteUserPushDevice";
  try {
    const deviceId = yield* cps(localStorage.getItem, DEVICE_ID_KEY);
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

/** Asks for the phone's push id, and remembers it. */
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

/** Without an id, the one before it is forgotten. */
function* storeDeviceId(deviceId: string | null | undefined): Workflow<string | null> {
  if (deviceId) yield* cps(localStorage.setItem, DEVICE_ID_KEY, deviceId);
  else yield* cps(localStorage.removeItem, DEVICE_ID_KEY);
  return deviceId || null;
}
