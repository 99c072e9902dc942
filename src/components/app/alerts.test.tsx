import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { AppEventType } from "@/client/appEnums";
import type { AlertEvent } from "@/client/AppEventEmitter";
import { AppEventEmitter } from "@/client/serviceContainer";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { isIPhone } from "@/platform/platformInfo";
import { isSecondPress } from "@/platform/secondPress";
import { createAlertSource, popUpAlertsActions } from "@/store/alerts/actions";
import { addOfflineAlert, addReconnectingAlert } from "@/store/alerts/networkAlerts";
import type { HumanMessageKind } from "@/store/results/actionResult";
import { openApp } from "../../../test/openApp";
import { setIsConnected } from "../../../test/platform/connectivity";
import { AlertsHost } from "./AlertsHost";

const show = (alert: AlertEvent) => act(() => void AppEventEmitter.emit(AppEventType.ALERT, alert));
const raise = (kind: HumanMessageKind, text: string) =>
  show(popUpAlertsActions.onAddAlert(createAlertSource(kind, text)));

const shown = () => screen.queryAllByText(/./).map(({ props }) => String(props.children));

test("shows each alert for four seconds, and a repeated alert only once", () => {
  jest.useFakeTimers();
  render(<AlertsHost />);
  raise("error", "No");
  act(() => jest.advanceTimersByTime(3000));
  raise("success", "Saved");
  raise("notSet", "Odd");
  raise("error", "No");
  expect(shown()).toEqual(["Success", "Saved", "notSet", "Odd", "Error", "No"]);

  fireEvent.press(screen.getAllByRole("button", { name: "Close" })[1] ?? screen.root);
  act(() => jest.advanceTimersByTime(3000));
  expect(shown()).toEqual(["Success", "Saved", "Error", "No"]);
  act(() => jest.advanceTimersByTime(2000));
  expect(shown()).toEqual([]);
  jest.useRealTimers();
});

test("ignores the second tap of a double tap when an alert opens or closes over a button", () => {
  jest.useFakeTimers();
  render(
    <>
      <HeaderButton text="Save" onPress={() => raise("error", "No")} />
      <AlertsHost />
    </>,
  );
  const press = (name: string) => {
    if (!isSecondPress(350, 30)) fireEvent.press(screen.getByRole("button", { name }));
  };
  press("Save");
  press("Close");
  expect(shown()).toEqual(["Save", "Error", "No"]);
  act(() => jest.advanceTimersByTime(1000));
  press("Close");
  press("Save");
  expect(shown()).toEqual(["Save"]);
  jest.useRealTimers();
});

test("shows only the latest alert about the connection", () => {
  render(<AlertsHost />);
  raise("error", "No");
  show(addOfflineAlert());
  show(addReconnectingAlert());
  expect(shown()).toEqual(["Error", "No", "Information", "Reconnecting..."]);
});

test("announces alerts to screen readers explicitly only on iOS", () => {
  const say = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  render(<AlertsHost />);
  raise("error", "No");
  expect(say.mock.lastCall).toEqual(isIPhone ? ["Error: No"] : undefined);
});

const lost = "OfflineError";
const back = "app-refreshing";

test.each([
  { readings: [false, true], alerts: [back] },
  { readings: [true, true, false, false, true], alerts: [lost, back] },
  { readings: [true, null, true], alerts: [lost] },
])(
  "shows the alerts $alerts when isConnected changes like this: $readings",
  async ({ readings, alerts }) => {
    const { actions } = await openApp();
    readings.forEach(setIsConnected);
    const { type } = popUpAlertsActions.onAddAlert;
    expect(actions.filter((action) => action.type === type)).toMatchObject(
      alerts.map((id) => ({ id })),
    );
  },
);
