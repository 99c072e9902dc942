import { AppEventType } from "@/client/appEnums";
import { AppEventEmitter, PushNotificationsClient } from "@/client/serviceContainer";
import { usersActions } from "@/models/accounts/users/actions";
import { notificationsActions } from "@/models/notifications/actions";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { projectsActions } from "@/models/spaces/projects/actions";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { deleteNavigationState } from "@/navigation/savedNavigationState";
import { requestActions } from "@/store/requests/actions";
import { renderApp, getOpenStack, runSteps } from "../../../test/renderApp";
import { simulateAppState } from "../../../test/platform/appState";
import {
  appStartedActions,
  createFirstSpaceActions,
  createJoinWorkspaceAction,
} from "../../../test/startActions";

beforeEach(deleteNavigationState);

const { DUE_DATE_REMINDER, GLOBAL, TASK_LIST_CREATED, TASK_MESSAGE_SENT, USER_MENTIONED } =
  NotificationType;

const createPushNotification = (
  notificationType: NotificationType,
  data: object | string,
  workspace = "acme",
) => ({
  organizationId: workspace,
  notificationType: String(notificationType),
  data: typeof data === "string" ? data : JSON.stringify(data),
});

const card = { taskId: "t1", projectId: "app" };
const cardNotification = createPushNotification(DUE_DATE_REMINDER, card);
const spaceNotification = createPushNotification(
  TASK_LIST_CREATED,
  { projectId: "hiring" },
  "bolt",
);

const tapNotification = (notification: ReturnType<typeof createPushNotification>) =>
  runSteps(() => AppEventEmitter.emit(AppEventType.PUSH_NOTIFICATION_CLICKED, notification));

/** Starts the app by a tap on a notification. */
function startAppByNotification(notification: ReturnType<typeof createPushNotification>) {
  jest
    .spyOn(PushNotificationsClient, "getInitialNotification")
    .mockResolvedValueOnce({ notification: { data: notification } });
  return renderApp();
}

// The parameters of screens that a notification opens also contain the screen's name.
const firstSpaceStack = "projectLoader project:website";
const cardInSpaceStack = "project:app cardDetails:cardDetails:t1:app";
const otherSpaceStack = "projectLoader project:project:hiring";

test.each([
  { name: "a card", notification: cardNotification, stack: cardInSpaceStack },
  {
    name: "a message on a card",
    notification: createPushNotification(TASK_MESSAGE_SENT, card),
    stack: `${cardInSpaceStack}:true`,
  },
  {
    name: "a mention in a conversation",
    notification: createPushNotification(USER_MENTIONED, {
      conversationId: "c1",
      projectType: "group-chat",
    }),
    stack: `${firstSpaceStack} conversation:conversation:c1:Chat`,
  },
  {
    name: "a card, if only its data contains the right type",
    notification: createPushNotification(GLOBAL, { ...card, notificationType: DUE_DATE_REMINDER }),
    stack: cardInSpaceStack,
  },
  {
    name: "no card or space",
    notification: createPushNotification(GLOBAL, card),
    stack: firstSpaceStack,
  },
  {
    name: "invalid data",
    notification: createPushNotification(DUE_DATE_REMINDER, "{"),
    stack: firstSpaceStack,
  },
  {
    name: "a card with an invalid ID",
    notification: createPushNotification(DUE_DATE_REMINDER, { taskId: { evil: 1 } }),
    stack: firstSpaceStack,
  },
])("a tap on a notification about $name opens '$stack'", async ({ notification, stack }) => {
  const { tell } = await renderApp();
  await tell(...appStartedActions);
  await tapNotification(notification);
  expect(getOpenStack()).toBe(stack);
});

const { onSwitchOrganization } = organizationsActions;

test.each([
  {
    name: "switches to the workspace and opens the space",
    notification: spaceNotification,
    switches: [onSwitchOrganization("bolt", true, false)],
    stack: otherSpaceStack,
  },
  {
    name: "switches to the workspace and opens its first space, if the notification names no other",
    notification: createPushNotification(GLOBAL, card, "bolt"),
    switches: [onSwitchOrganization("bolt")],
    stack: "projectLoader project:lions",
  },
  {
    name: "does nothing if the user is not a member",
    notification: createPushNotification(TASK_LIST_CREATED, { projectId: "hiring" }, "oldies"),
    switches: [],
    stack: firstSpaceStack,
  },
])(
  "opens the other workspace of a notification only if the user is a member: $name",
  async ({ notification, switches, stack }) => {
    const { tell, actions } = await renderApp();
    await tell(...appStartedActions);
    actions.length = 0;
    // The app loads the current workspace first, and the list of all workspaces later.
    await tapNotification(notification);
    expect(actions).toEqual([]);
    await tell(
      createJoinWorkspaceAction("bolt"),
      ...createFirstSpaceActions({ id: "lions", organizationId: "bolt" }),
      requestActions.onSetRequestStatus("getOrganizations", "anna", "SUCCESS"),
    );
    expect(actions.filter(({ type }) => type === onSwitchOrganization.type)).toEqual(switches);
    expect(getOpenStack()).toBe(stack);
  },
);

test("waits for the first space before it opens the notification that started the app", async () => {
  const { tell } = await startAppByNotification(cardNotification);
  simulateAppState("active"); // iOS sends this event right after the start
  await tell(...appStartedActions);
  expect(getOpenStack()).toBe(cardInSpaceStack);
});

test("ignores the notification that started the app if the user leaves the app before it has loaded", async () => {
  const { tell } = await startAppByNotification(cardNotification);
  simulateAppState("background");
  await tell(...appStartedActions);
  expect(getOpenStack()).toBe(firstSpaceStack);
});

test("opens only the last of several notifications tapped while the app starts", async () => {
  const { tell, actions } = await renderApp();
  await tapNotification(cardNotification);
  await tapNotification(spaceNotification);
  await tell(...appStartedActions);
  expect(getOpenStack()).toBe(otherSpaceStack);
  const types = actions.map(({ type }) => type);
  expect(types).not.toContain(organizationsActions.onSwitchOrganization.type);
});

test("ignores notifications tapped while signed out, even after the next sign-in", async () => {
  const { tell, actions } = await startAppByNotification(cardNotification);
  await tell(usersActions.setCurrentUserId());
  await tapNotification(spaceNotification);
  expect(getOpenStack()).toBe("signIn");
  await tell(...appStartedActions);
  expect(getOpenStack()).toBe(firstSpaceStack);
  expect(actions).not.toContainEqual(
    projectsActions.onFetchProject("hiring", { metadata: ["projectPeople"] }),
  );
});

test("reports a new push token to the service, and clears the device ID when the token is removed", async () => {
  const onTokenRefresh = jest.spyOn(PushNotificationsClient, "onTokenRefresh");
  const { tell, actions } = await renderApp();
  await tell(...appStartedActions);
  actions.length = 0;
  const [changeToken] = onTokenRefresh.mock.lastCall ?? [];
  changeToken?.("t2");
  changeToken?.("");
  expect(actions).toEqual([
    notificationsActions.onUnmutePushNotifications(),
    notificationsActions.onSetCurrentDeviceId(),
  ]);
});
