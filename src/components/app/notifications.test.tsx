import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter, PushNotificationsClient } from "@/client/serviceContainer";
import { usersActions } from "@/models/accounts/users/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { forgetNavigationState } from "@/navigation/savedNavigationState";
import { requestActions } from "@/store/requests/actions";
import { openApp, openStack, takeTurn } from "../../../test/openApp";
import { moveApp } from "../../../test/platform/appState";
import { appHasStarted, beginsIn, joins } from "../../../test/start";

beforeEach(forgetNavigationState);

const { DUE_DATE_REMINDER, GLOBAL, TASK_LIST_CREATED, TASK_MESSAGE_SENT, USER_MENTIONED } =
  NotificationType;

const push = (notificationType: NotificationType, data: object | string, workspace = "acme") => ({
  organizationId: workspace,
  notificationType: String(notificationType),
  data: typeof data === "string" ? data : JSON.stringify(data),
});

const card = { taskId: "t1", projectId: "app" };
const aboutCard = push(DUE_DATE_REMINDER, card);
const aboutSpace = push(TASK_LIST_CREATED, { projectId: "hiring" }, "bolt");

const tap = (notification: ReturnType<typeof push>) =>
  takeTurn(() => AppEventEmitter.emit(AppEventType.PUSH_NOTIFICATION_CLICKED, notification));

/** Starts the app by a tap on a notification. */
function openBy(notification: ReturnType<typeof push>) {
  jest
    .spyOn(PushNotificationsClient, "getInitialNotification")
    .mockResolvedValueOnce({ notification: { data: notification } });
  return openApp();
}

// The parameters of screens that a notification opens also contain the screen's name.
const first = "projectLoader project:website";
const cardInSpace = "project:app cardDetails:cardDetails:t1:app";
const otherSpace = "projectLoader project:project:hiring";

test.each([
  { name: "a card", notification: aboutCard, stack: cardInSpace },
  {
    name: "a message on a card",
    notification: push(TASK_MESSAGE_SENT, card),
    stack: `${cardInSpace}:true`,
  },
  {
    name: "a mention in a conversation",
    notification: push(USER_MENTIONED, { conversationId: "c1", projectType: "group-chat" }),
    stack: `${first} conversation:conversation:c1:Chat`,
  },
  {
    name: "a card, if only its data contains the right type",
    notification: push(GLOBAL, { ...card, notificationType: DUE_DATE_REMINDER }),
    stack: cardInSpace,
  },
  { name: "no card or space", notification: push(GLOBAL, card), stack: first },
  { name: "invalid data", notification: push(DUE_DATE_REMINDER, "{"), stack: first },
  {
    name: "a card with an invalid ID",
    notification: push(DUE_DATE_REMINDER, { taskId: { evil: 1 } }),
    stack: first,
  },
])("opens $stack after a tap on a notification about $name", async ({ notification, stack }) => {
  const { tell } = await openApp();
  await tell(...appHasStarted);
  await tap(notification);
  expect(openStack()).toBe(stack);
});

const { onSwitchOrganization } = organizationsActions;

test.each([
  {
    name: "switches to the workspace and opens the space",
    notification: aboutSpace,
    switches: [onSwitchOrganization("bolt", true, false)],
    stack: otherSpace,
  },
  {
    name: "switches to the workspace and opens its first space, if the notification names no other",
    notification: push(GLOBAL, card, "bolt"),
    switches: [onSwitchOrganization("bolt")],
    stack: "projectLoader project:lions",
  },
  {
    name: "does nothing if the user is not a member",
    notification: push(TASK_LIST_CREATED, { projectId: "hiring" }, "oldies"),
    switches: [],
    stack: first,
  },
])(
  "after a tap on a notification from another workspace, $name",
  async ({ notification, switches, stack }) => {
    const { tell, actions } = await openApp();
    await tell(...appHasStarted);
    actions.length = 0;
    // The app loads the current workspace first, and the list of all workspaces later.
    await tap(notification);
    expect(actions).toEqual([]);
    await tell(
      joins("bolt"),
      ...beginsIn({ id: "lions", organizationId: "bolt" }),
      requestActions.onSetRequestStatus("getOrganizations", "anna", "SUCCESS"),
    );
    expect(actions.filter(({ type }) => type === onSwitchOrganization.type)).toEqual(switches);
    expect(openStack()).toBe(stack);
  },
);

test("opens the notification that started the app after the first space has loaded", async () => {
  const { tell } = await openBy(aboutCard);
  moveApp("active"); // iOS sends this event right after the start
  await tell(...appHasStarted);
  expect(openStack()).toBe(cardInSpace);
});

test("ignores the notification that started the app if the user leaves the app before it has loaded", async () => {
  const { tell } = await openBy(aboutCard);
  moveApp("background");
  await tell(...appHasStarted);
  expect(openStack()).toBe(first);
});

test("opens only the last notification tapped during the start, without switching the workspace", async () => {
  const { tell, actions } = await openApp();
  await tap(aboutCard);
  await tap(aboutSpace);
  await tell(...appHasStarted);
  expect(openStack()).toBe(otherSpace);
  const types = actions.map(({ type }) => type);
  expect(types).not.toContain(organizationsActions.onSwitchOrganization.type);
});

test("ignores notifications tapped while signed out, even after the next sign-in", async () => {
  const { tell, actions } = await openBy(aboutCard);
  await tell(usersActions.setCurrentUserId());
  await tap(aboutSpace);
  expect(openStack()).toBe("signIn");
  await tell(...appHasStarted);
  expect(openStack()).toBe(first);
  expect(actions).not.toContainEqual(
    projectsActions.onFetchProject("hiring", { metadata: ["projectPeople"] }),
  );
});

test("reports a new push token to the service, and clears the device ID when the token is removed", async () => {
  const onTokenRefresh = jest.spyOn(PushNotificationsClient, "onTokenRefresh");
  const { tell, actions } = await openApp();
  await tell(...appHasStarted);
  actions.length = 0;
  const [changeToken] = onTokenRefresh.mock.lastCall ?? [];
  changeToken?.("t2");
  changeToken?.("");
  expect(actions).toEqual([
    notificationsActions.onUnmutePushNotifications(),
    notificationsActions.onSetCurrentDeviceId(),
  ]);
});
