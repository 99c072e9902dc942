import { act, fireEvent, screen } from "@testing-library/react-native";
import { Linking } from "react-native";
import { NavigationService } from "@/client/serviceContainer";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { notificationsActions } from "@/models/notifications/actions";
import { parseUnreadNotifications } from "@/models/notifications/parseUnreadNotifications";
import { organizationProjectsWithUnreadMessagesRequestType } from "@/models/spaces/organizationProjectsQueries";
import { projectsActions } from "@/models/spaces/projects/actions";
import { deviceStorage } from "@/platform/deviceStorage";
import { isIOS } from "@/platform/platformInfo";
import type { AnyAction } from "@/store/actions";
import { requestActions } from "@/store/requests/actions";
import { successResult } from "@/store/results/createActionResult";
import { renderWithState } from "../../../../test/renderWithState";
import { appStartedActions } from "../../../../test/startActions";
import { RateUsPrompt } from "./RateUsPrompt";

const DAY_MS = 86_400_000;
const NOW = 1000 * DAY_MS;

const nothingUnreadActions = [
  ...appStartedActions,
  projectsActions.onCreateProjectData({
    id: "website",
    organizationId: "acme",
    projectType: "project",
    status: "exists",
  }),
  requestActions.onSetRequestStatus("getUserAllUnreadNotifications", "anna", "SUCCESS"),
  requestActions.onSetRequestStatus(
    organizationProjectsWithUnreadMessagesRequestType,
    "acme",
    "SUCCESS",
  ),
];
const unreadMessageAction = projectsActions.onSetProjectHasUnreadMessages("website", true);
const unreadNotificationAction = notificationsActions.onFetchUnreadNotificationsSuccess(
  successResult(
    "onFetchUnreadNotificationsSuccess",
    parseUnreadNotifications([{ notificationId: "n", organizationId: "acme" }]),
  ),
);

const keys = ["APP_OPEN_COUNT", "LAST_REVIEW_TIMESTAMP", "LAST_DISMISS_TIMESTAMP"] as const;
const readStoredValues = () => Promise.all(keys.map((key) => deviceStorage.getItem(key)));

/** Starts the app with these stored values, and returns whether the prompt opens. */
async function startAppAndCheckPrompt(
  remembered: Partial<Record<(typeof keys)[number], number>>,
  actions: readonly AnyAction[] = nothingUnreadActions,
) {
  jest.useFakeTimers({ now: NOW });
  for (const key of keys) await deviceStorage.removeItem(key);
  for (const [key, value] of Object.entries(remembered)) {
    await deviceStorage.setItem(key, String(value));
  }
  renderWithState(
    <OverlayHost>
      <RateUsPrompt />
    </OverlayHost>,
    actions,
  );
  await act(() => jest.advanceTimersByTimeAsync(5000));
  return screen.queryByText("Loving this App?") !== null;
}

afterEach(() => jest.useRealTimers());

test.each([
  { name: "at the tenth start", remembered: { APP_OPEN_COUNT: 9 }, asks: true },
  { name: "at the ninth start", remembered: { APP_OPEN_COUNT: 8 }, asks: false },
  {
    name: "while a message is unread",
    remembered: { APP_OPEN_COUNT: 9 },
    actions: [...nothingUnreadActions, unreadMessageAction],
    asks: false,
  },
  {
    name: "while a notification is unread",
    remembered: { APP_OPEN_COUNT: 9 },
    actions: [...nothingUnreadActions, unreadNotificationAction],
    asks: false,
  },
  {
    name: "after a rating",
    remembered: { APP_OPEN_COUNT: 50, LAST_REVIEW_TIMESTAMP: 1 },
    asks: false,
  },
  {
    name: "19 days after the prompt was dismissed",
    remembered: { APP_OPEN_COUNT: 50, LAST_DISMISS_TIMESTAMP: NOW - 19 * DAY_MS },
    asks: false,
  },
  {
    name: "20 days after the prompt was dismissed",
    remembered: { LAST_DISMISS_TIMESTAMP: NOW - 20 * DAY_MS },
    asks: true,
  },
])("decides whether to ask for a rating $name: $asks", async ({ remembered, actions, asks }) => {
  expect(await startAppAndCheckPrompt(remembered, actions)).toBe(asks);
});

test("closes the rating prompt after each answer, and stores the answer", async () => {
  const navigate = jest.spyOn(NavigationService, "navigate").mockReturnValue();
  const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(undefined);
  const response = async (text: string) => {
    await startAppAndCheckPrompt({ APP_OPEN_COUNT: 9 });
    await act(async () => fireEvent.press(screen.getByText(text)));
    expect(screen.queryByText("Loving this App?")).toBeNull();
    const stored = await readStoredValues();
    screen.unmount();
    return stored;
  };
  const now = String(NOW + 5000);

  expect(await response("Remind me later")).toEqual(["10", null, now]);
  expect(await response("Tell us!")).toEqual(["10", null, now]);
  expect(navigate).toHaveBeenCalledWith("support");

  // There is no "Rate us!" button on iOS, because the tests set no URL for the App Store.
  if (isIOS) return;
  expect(await response("Rate us!")).toEqual(["10", now, "null"]);
  expect(openURL).toHaveBeenCalledWith(
    "https://play.google.com/store/apps/details?id=com.vendaro.mobile",
  );
});
