import crypto from "node:crypto";
import { act, fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { Linking } from "react-native";
import type { ScreenName } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { doNothing } from "@/components/common/doNothing";
import { OverlayHost } from "@/components/common/overlay/OverlayHost";
import { messagesActions } from "@/models/chat/messages/actions";
import { navigationActions } from "@/models/navigation/actions";
import { domainReducers } from "@/rootReducer";
import type { AnyAction } from "@/store/actions";
import { createStore } from "@/store/createStore";
import { StoreProvider } from "@/store/views";
import { copyText } from "./platform/clipboard";
import { pickDocuments } from "./platform/documentPicker";

// Stop the clock, because some actions contain the time, and tests compare whole actions.
jest.useFakeTimers({ now: 0 });

/** Simulated user. Each press takes 130 ms, so the clock is set back to 0 afterwards. */
const user = userEvent.setup({
  advanceTimers(durationMs) {
    jest.advanceTimersByTime(durationMs);
    jest.setSystemTime(0);
  },
});

/** ID of everything that the app creates during a press. */
export const createdId = "0-0-0-0-0";

/** File that the user picks in every file picker. */
export const pickedFile = { uri: "file:///me.png", name: "me.png", type: "image/png", size: 3 };

/** An action, the name of an opened screen, "back", a link, or "copied:" with the copied text. */
type PressResult = AnyAction | ScreenName | "back" | `${string}:${string}`;

/** Expected results. [] if nothing happens, null if the control is missing or disabled. */
type ExpectedResults = PressResult | readonly PressResult[] | null;

/**
 * Renders a view with the state that `state` creates, and runs one test for each row of `presses`.
 * Each test presses a control and compares the results with the expected ones. Controls are found
 * by their text or label. With ">", several controls are pressed in order, but only the results of
 * the last press count. "=" types into a text field:
 *
 *   "Mia Larsen > Disable user > Disable": onDeactivateUserFromOrganization("mia"),
 *   "Space name = Shop > Create": onCreateSpace(newId),
 *   "Your profile": "profile",
 *
 * No workflows run.
 */
export function testPresses(
  view: ReactElement,
  state: readonly AnyAction[],
  presses: Readonly<Record<string, ExpectedResults>>,
) {
  test.each(Object.entries(presses))('reacts to a press on "%s"', async (path, expected) => {
    jest.spyOn(crypto, "randomUUID").mockReturnValue(createdId);
    pickDocuments.mockResolvedValue([pickedFile]);
    const store = createStore(domainReducers, function* () {});
    state.forEach((action) => store.dispatch(action));
    const results: PressResult[] = [];
    const dispatch: typeof store.dispatch = (action) => {
      if (!ignoredActionTypes.includes(action.type)) results.push(action);
      return store.dispatch(action);
    };
    NavigationService.setTopLevelNavigator({
      dispatch: ({ type, payload }) =>
        void results.push(...(type === "POP" ? (["back"] as const) : getOpenedScreens(payload))),
      isReady: () => true,
      getState: () => undefined,
      addListener: doNothing,
    });
    copyText.mockImplementation(async (text) => results.push(`copied:${text}`) > 0);
    jest
      .spyOn(Linking, "openURL")
      .mockImplementation(async (link) => results.push(link as PressResult));
    render(
      <StoreProvider store={{ ...store, dispatch }}>
        <OverlayHost>{view}</OverlayHost>
      </StoreProvider>,
    );
    runTimers();
    const steps = path.split(" > ");
    const last = steps.pop() ?? "";
    const typing = steps.at(-1)?.includes(" = ") ? steps.pop() : undefined;
    if (typing) steps.push(typing.slice(0, -1)); // the last letter is typed right before the press
    for (const step of steps) {
      await performStep(step);
      runTimers();
    }
    if (!expected) return expectUnavailable(last);
    // An asynchronous `act` also waits until a file or date is picked.
    await act(async () => {
      // On a slow device, the last letter and the press arrive before the app renders again.
      if (typing) await performStep(typing);
      results.length = 0;
      await performStep(last);
    });
    runTimers();
    expect(results).toEqual([expected].flat());
  });
}

/** Actions that are not compared. They report a closed menu, and the text in a message field. */
const ignoredActionTypes: readonly string[] = [
  navigationActions.onSetIsCardMoreOptionsActionSheetOpened.type,
  messagesActions.newMessageUpdated.type,
];

/** Returns the screens that a navigation action opens. */
function getOpenedScreens(payload: object = {}): readonly ScreenName[] {
  const { name, routes = [] } = payload as {
    readonly name?: ScreenName;
    readonly routes?: readonly { readonly name: ScreenName }[];
  };
  return name ? [name] : routes.map((route) => route.name);
}

/** Runs all timers, so that views show the new state and layers finish opening. */
function runTimers() {
  act(() => jest.runAllTimers());
  jest.setSystemTime(0);
}

async function performStep(step: string) {
  const { target, name, text } = findControl(step);
  if (!target) throw new Error(`Nothing to press: ${name}`);
  if (text === undefined) {
    // `fireEvent.press` would also call an `onPress` that a component receives, but does not use.
    await user.press(target);
  } else {
    fireEvent.changeText(target, text);
    fireEvent(target, "blur");
  }
}

function expectUnavailable(step: string) {
  const { target } = findControl(step);
  if (target) expect(target).toBeDisabled();
}

function findControl(step: string) {
  const [name = "", text] = step.split(" = ");
  const targets =
    text === undefined
      ? screen.queryAllByRole(/button|link|switch|radio|checkbox|combobox|menuitem|tab/, { name })
      : screen.queryAllByLabelText(name);
  // If there are several, use the innermost or frontmost.
  return { target: targets.at(-1), name, text };
}
