import crypto from "node:crypto";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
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

// Some actions carry the time, those that a table expects as well.
jest.useFakeTimers({ now: 0 });

/** Of whatever a press makes. */
export const newId = "0-0-0-0-0";

/** What is picked wherever a press asks for a file. */
export const pickedFile = { uri: "file:///me.png", name: "me.png", type: "image/png", size: 3 };

/** An action, or the name of a screen to open, or "back", or a link, or "copied:" and a text. */
type Wish = AnyAction | ScreenName | "back" | `${string}:${string}`;

/** One or several; [] for nothing at all; null for what is not offered, or cannot be pressed. */
type Asked = Wish | readonly Wish[] | null;

/**
 * Tries what can be pressed in a view over the state that the actions lead to, and compares what the
 * press asks for. Controls go by their text or label. Several lead to the last one, one after the
 * other, and "=" types into a field:
 *
 *   "Mia Larsen > Disable user > Disable": onDeactivateUserFromOrganization("mia"),
 *   "Space name = Shop > Create": onCreateSpace(newId),
 *   "Your profile": "profile",
 *
 * No workflow runs.
 */
export function testPresses(
  view: ReactElement,
  state: readonly AnyAction[],
  presses: Readonly<Record<string, Asked>>,
) {
  test.each(Object.entries(presses))("%s", async (path, asked) => {
    jest.spyOn(crypto, "randomUUID").mockReturnValue(newId);
    pickDocuments.mockResolvedValue([pickedFile]);
    const store = createStore(domainReducers, function* () {});
    state.forEach((action) => store.dispatch(action));
    const wishes: Wish[] = [];
    const dispatch: typeof store.dispatch = (action) => {
      if (!asides.includes(action.type)) wishes.push(action);
      return store.dispatch(action);
    };
    NavigationService.setTopLevelNavigator({
      dispatch: ({ type, payload }) =>
        void wishes.push(...(type === "POP" ? (["back"] as const) : screensOf(payload))),
      isReady: () => true,
      getState: () => undefined,
      addListener: doNothing,
    });
    copyText.mockImplementation(async (text) => wishes.push(`copied:${text}`) > 0);
    jest.spyOn(Linking, "openURL").mockImplementation(async (link) => wishes.push(link as Wish));
    render(
      <StoreProvider store={{ ...store, dispatch }}>
        <OverlayHost>{view}</OverlayHost>
      </StoreProvider>,
    );
    settle();
    const steps = path.split(" > ");
    const last = steps.pop() ?? "";
    const typing = steps.at(-1)?.includes(" = ") ? steps.pop() : undefined;
    if (typing) steps.push(typing.slice(0, -1)); // the last letter comes with the press
    for (const step of steps) {
      take(step);
      settle();
    }
    if (!asked) return expectNotOffered(last);
    act(() => {
      // A busy phone tells of both before it draws either.
      if (typing) take(typing);
      wishes.length = 0;
      take(last);
    });
    await act(async () => {}); // a file or a day is picked
    settle();
    expect(wishes).toEqual([asked].flat());
  });
}

/** A menu that closes says so, and a message's field that is emptied. */
const asides: readonly string[] = [
  navigationActions.onSetIsCardMoreOptionsActionSheetOpened.type,
  messagesActions.newMessageUpdated.type,
];

/** To which a navigator's action leads, if to any. */
function screensOf(payload: object = {}): readonly ScreenName[] {
  const { name, routes = [] } = payload as {
    readonly name?: ScreenName;
    readonly routes?: readonly { readonly name: ScreenName }[];
  };
  return name ? [name] : routes.map((route) => route.name);
}

/** Views learn of what is new, and layers open. */
function settle() {
  act(() => jest.runAllTimers());
  jest.setSystemTime(0);
}

function take(step: string) {
  const { target, name, text } = find(step);
  if (!target) throw new Error(`Nothing to press: ${name}`);
  if (text === undefined) {
    fireEvent.press(target);
  } else {
    fireEvent.changeText(target, text);
    fireEvent(target, "blur");
  }
}

function expectNotOffered(step: string) {
  const { target } = find(step);
  if (target) expect(target).toBeDisabled();
}

function find(step: string) {
  const [name = "", text] = step.split(" = ");
  const targets =
    text === undefined
      ? screen.queryAllByRole(/button|link|switch|radio|checkbox|combobox|menuitem|tab/, { name })
      : screen.queryAllByLabelText(name);
  // Of several, the innermost, or that on top.
  return { target: targets.at(-1), name, text };
}
