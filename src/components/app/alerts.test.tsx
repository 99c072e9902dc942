import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { AppEventType } from "@/client/appEnums";
import type { AlertEvent } from "@/client/AppEventEmitter";
import { AppEventEmitter } from "@/client/serviceContainer";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { isIOS } from "@/platform/platformInfo";
import { isSecondPress } from "@/platform/secondPress";
import { createAlertContent, popUpAlertsActions } from "@/store/alerts/actions";
import {
  createOfflineAlertAction,
  createReconnectingAlertAction,
} from "@/store/alerts/networkAlerts";
import type { HumanMessageKind } from "@/store/results/actionResult";
import { renderApp } from "../../../test/renderApp";
import { simulateConnection } from "../../../test/platform/connectivity";
import { AlertsHost } from "./AlertsHost";

const emitAlertEvent = (alert: AlertEvent) =>
  act(() => void AppEventEmitter.emit(AppEventType.ALERT, alert));
const showAlert = (kind: HumanMessageKind, text: string) =>
  emitAlertEvent(popUpAlertsActions.onAddAlert(createAlertContent(kind, text)));

const getVisibleTexts = () => screen.queryAllByText(/./).map(({ props }) => String(props.children));

test("closes each alert after four seconds", () => {
  jest.useFakeTimers();
  render(<AlertsHost />);
  showAlert("error", "No");
  act(() => jest.advanceTimersByTime(3000));
  showAlert("success", "Saved");
  showAlert("notSet", "Odd");
  showAlert("error", "No");
  expect(getVisibleTexts()).toEqual(["Success", "Saved", "notSet", "Odd", "Error", "No"]);

  fireEvent.press(screen.getAllByRole("button", { name: "Close" })[1] ?? screen.root);
  act(() => jest.advanceTimersByTime(3000));
  expect(getVisibleTexts()).toEqual(["Success", "Saved", "Error", "No"]);
  act(() => jest.advanceTimersByTime(2000));
  expect(getVisibleTexts()).toEqual([]);
  jest.useRealTimers();
});

test("ignores the second tap of a double tap when an alert opens or closes over a button", () => {
  jest.useFakeTimers();
  render(
    <>
      <HeaderButton text="Save" onPress={() => showAlert("error", "No")} />
      <AlertsHost />
    </>,
  );
  const press = (name: string) => {
    if (!isSecondPress(350, 30)) fireEvent.press(screen.getByRole("button", { name }));
  };
  press("Save");
  press("Close");
  expect(getVisibleTexts()).toEqual(["Save", "Error", "No"]);
  act(() => jest.advanceTimersByTime(1000));
  press("Close");
  press("Save");
  expect(getVisibleTexts()).toEqual(["Save"]);
  jest.useRealTimers();
});

test("shows only the latest alert about the connection", () => {
  render(<AlertsHost />);
  showAlert("error", "No");
  emitAlertEvent(createOfflineAlertAction());
  emitAlertEvent(createReconnectingAlertAction());
  expect(getVisibleTexts()).toEqual(["Error", "No", "Information", "Reconnecting..."]);
});

test("makes screen readers announce alerts on iOS, where live regions don't work", () => {
  const say = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  render(<AlertsHost />);
  showAlert("error", "No");
  expect(say.mock.lastCall).toEqual(isIOS ? ["Error: No"] : undefined);
});

const OFFLINE_ALERT_ID = "OfflineError";
const RECONNECTING_ALERT_ID = "app-refreshing";

test.each([
  { readings: [false, true], alerts: [RECONNECTING_ALERT_ID] },
  { readings: [true, true, false, false, true], alerts: [OFFLINE_ALERT_ID, RECONNECTING_ALERT_ID] },
  { readings: [true, null, true], alerts: [OFFLINE_ALERT_ID] },
])(
  "shows the alerts $alerts for these values of isConnected: $readings",
  async ({ readings, alerts }) => {
    const { actions } = await renderApp();
    readings.forEach(simulateConnection);
    const { type } = popUpAlertsActions.onAddAlert;
    expect(actions.filter((action) => action.type === type)).toMatchObject(
      alerts.map((id) => ({ id })),
    );
  },
);
