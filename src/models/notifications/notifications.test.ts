import { Map as Table } from "immutable";
import type { AnyAction } from "@/store/actions";
import { onSignOutSuccess } from "@/store/app/actions";
import { createActionResult } from "@/store/results/createActionResult";
import { stateAfter } from "../../../test/state";
import { notificationsActions } from "./actions";
import { getNotificationRecordFromRestResponse } from "./Notification";
import { NotificationMethod, NotificationType } from "./notificationEnums";
import { parseUnreadNotifications } from "./parseUnreadNotifications";
import { notificationsReducer } from "./reducer";

const { TASK_MESSAGE_SENT, TASK_UPDATED } = NotificationType;

const initialState = notificationsReducer(undefined, { type: "" });
const getNotificationsStateAfter = (...actions: readonly AnyAction[]) =>
  stateAfter(...actions).NotificationsModel;

const createNotificationAction = (fields: object = {}) =>
  notificationsActions.onUpdateNotificationData(
    getNotificationRecordFromRestResponse({
      id: "n1",
      notificationType: TASK_MESSAGE_SENT,
      organizationId: "w",
      containerId: "c",
      createdAt: 5,
      readAt: null,
      ...fields,
    }),
    { taskId: "c" },
  );
const createUnreadFetchAction = (list: unknown) =>
  notificationsActions.onFetchUnreadNotificationsSuccess(
    createActionResult({ isOk: true, data: parseUnreadNotifications(list) }),
  );

test("counts a notification as unread until it is read or archived", () => {
  const state = getNotificationsStateAfter(createNotificationAction(), createNotificationAction());
  expect(state.unreadNotificationsChronology.getIn(["w", "c"])).toEqual(["n1"]);
  expect(state.unreadNotificationsTypes.get("n1")).toBe(TASK_MESSAGE_SENT);
  const read = notificationsReducer(state, createNotificationAction({ readAt: 9 }));
  expect(read.unreadNotificationsChronology.getIn(["w", "c"])).toEqual([]);
  expect(read.unreadNotificationsTypes.size).toBe(0);
  expect(read.notificationsData.get("n1")?.readAt).toBe(9);
  const archived = notificationsReducer(state, createNotificationAction({ isArchived: true }));
  expect(archived.unreadNotificationsChronology.getIn(["w", "c"])).toEqual([]);
});

test("replaces the unread notifications of all workspaces after a fetch", () => {
  const item = { notificationType: TASK_UPDATED, createdAt: 7, organizationId: "v" };
  const list = [
    { ...item, notificationId: "n2", containerId: "d", data: { taskId: "d" } },
    { ...item, notificationId: "n3", containerId: "d" },
    { ...item, notificationId: "n4", notificationType: 99 },
  ];
  const state = getNotificationsStateAfter(
    createNotificationAction(),
    createUnreadFetchAction(list),
  );
  expect(notificationsReducer(state, createUnreadFetchAction(list))).toBe(state);
  expect(state.unreadNotificationsChronology.toJS()).toEqual({
    v: { d: ["n2", "n3"], null: ["n4"] },
  });
  expect(state.unreadNotificationsTypes.toObject()).toEqual({
    n1: TASK_MESSAGE_SENT,
    n2: TASK_UPDATED,
    n3: TASK_UPDATED,
  });
  expect(state.notificationsExternalData.get("n2")).toMatchObject({ taskId: "d", projectId: null });
});

test("clears the notification settings, but not the unread notifications, when the user signs out", () => {
  const displays = Table({ ALL: 3 });
  const state = getNotificationsStateAfter(
    createNotificationAction(),
    notificationsActions.onUpdateNotificationSettings(NotificationMethod.EMAIL, true),
    notificationsActions.onSetUserLatestNotificationCenterDisplay(displays, "w"),
    onSignOutSuccess(),
  );
  expect(state).toEqual({
    ...initialState,
    unreadNotificationsChronology: Table({ w: Table({ c: ["n1"] }) }),
    unreadNotificationsTypes: Table({ n1: TASK_MESSAGE_SENT }),
    unreadNotificationsCreationTimestamp: Table({ n1: 5 }),
    userLatestNotificationCenterDisplays: Table({ w: displays }),
  });
});
