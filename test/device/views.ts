import type { PhonePlatform } from "@/platform/phone";
import { findReattachedViews } from "./flattening";
import { createFocusTracker } from "./focus";
import { simulateScrolling, getHeight } from "./scrolling";
import { simulateTyping } from "./typing";
import { screenFrame, type View } from "./View";

type Props = View["props"] | null;
type SendEvent = (handle: object, type: string, payload: unknown) => void;

const screenRect = [screenFrame.x, screenFrame.y, screenFrame.width, screenFrame.height] as const;

/** Required types of properties. A real device crashes if a value has another type or is NaN. */
const requiredPropTypes: Readonly<Record<string, string>> = {
  accessibilityLabel: "string",
  accessible: "boolean",
  editable: "boolean",
  flex: "number",
  fontFamily: "string",
  fontSize: "number",
  fontWeight: "string",
  numberOfLines: "number",
  opacity: "number",
  placeholder: "string",
  pointerEvents: "string",
  scrollEnabled: "boolean",
};

/** Roles that VoiceOver does not announce on iOS. It would read such a control like plain text. */
const unannouncedRoles: readonly unknown[] = ["combobox", "menuitem", "tab"];

const textViewNames = ["RCTText", "RCTVirtualText", "AndroidTextInput"];

/** Replaces the native renderer. Calculates no layout: most views have the screen's size. */
export function simulateViews(
  phone: PhonePlatform,
  report: (failure: string) => void,
  toApp: (value: unknown) => unknown,
) {
  let shown: readonly View[] = [];
  let send: SendEvent = () => undefined;
  const measured = new WeakSet<object>();

  const focus = createFocusTracker(phone, report);
  const tell = (view: View, type: string, payload: object) => {
    focus.handleEvent(view, type);
    send(view.handle, type, toApp({ target: view.tag, ...payload }));
  };

  const scrolling = simulateScrolling(tell);
  const typing = simulateTyping(phone, tell);

  const change = (view: View, props: Props, children = view.children): View => {
    for (const [name, value] of Object.entries(props ?? {})) {
      const isWrong = requiredPropTypes[name]
        ? value != null && typeof value !== requiredPropTypes[name]
        : value !== value;
      if (isWrong) report(`${view.name} has the invalid value ${String(value)} for ${name}`);
    }
    const role = props?.["role"] ?? props?.["accessibilityRole"];
    if (phone === "ios" && unannouncedRoles.includes(role)) {
      report(`VoiceOver does not announce the role "${String(role)}"`);
    }
    if (phone === "android" && role === "button" && props?.["focusable"] === false) {
      report(`A screen reader can't press "${String(props["accessibilityLabel"])}"`);
    }
    return { ...view, props: { ...view.props, ...props }, children };
  };

  /** Reports the size of each view to the app, but only once, because sizes never change. */
  const measure = (view: View, parent?: View) => {
    if (!measured.has(view.handle)) {
      measured.add(view.handle);
      const layout = { ...screenFrame, height: getHeight(parent, view) };
      if (view.props["onLayout"]) tell(view, "topLayout", { layout });
      if (view.name === "RNCSafeAreaProvider") {
        const insets = { top: 24, left: 0, right: 0, bottom: 0 };
        tell(view, "topInsetsChange", { insets, frame: screenFrame });
      }
    }
    for (const child of view.children) measure(child, view);
  };

  const renderer = {
    createNode: (tag: number, name: string, _root: number, props: Props, handle: object): View =>
      change({ tag, name, handle, props: {}, children: [], REANIMATED_MAGIC_KEY: true }, props),
    cloneNode: (view: View) => change(view, null),
    cloneNodeWithNewProps: (view: View, props: Props) => change(view, props),
    cloneNodeWithNewChildren: (view: View) => change(view, null, []),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => change(view, props, []),
    createChildSet: (): View[] => [],
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    appendChild(parent: View, child: View) {
      if (child.name === "RCTRawText" && !textViewNames.includes(parent.name)) {
        report(
          `The text "${String(child.props["text"])}" must be inside a Text, not in ${parent.name}`,
        );
      }
      parent.children.push(child);
      return parent;
    },
    completeRoot(_root: number, views: View[]) {
      const moved = findReattachedViews(shown, views);
      if (moved.length > 0) report(`Views leave the window and come back: ${moved.join(", ")}`);
      focus.check(views);
      scrolling.hold(shown);
      shown = views;
      scrolling.keep(shown);
      typing.draw(shown);
      setImmediate(() => views.forEach((view) => measure(view)));
    },
    registerEventHandler(handler: SendEvent) {
      send = handler;
    },
    measure: (_view: View, tell: (...sizes: number[]) => void) => tell(...screenRect, 0, 0),
    measureInWindow: (_view: View, tell: (...sizes: number[]) => void) => tell(...screenRect),
    measureLayout: (
      _view: View,
      _parent: View,
      _fail: () => void,
      tell: (...sizes: number[]) => void,
    ) => tell(...screenRect),
    getBoundingClientRect: () => screenRect,
    dispatchCommand(view: View, command: string, [first, second]: readonly unknown[]) {
      if (command === "scrollTo") scrolling.scrollTo(view, Number(second));
      if (command === "setTextAndSelection") typing.setText(view, first, second);
      if (command === "focus") tell(view, "topFocus", {});
      if (command === "blur" && focus.isOn(view)) tell(view, "topBlur", {});
    },
    findShadowNodeByTag_DEPRECATED: () => null,
    sendAccessibilityEvent: () => undefined,
    setIsJSResponder: () => undefined,
    unstable_getCurrentEventPriority: () => 16,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 4,
    unstable_DefaultEventPriority: 16,
    unstable_IdleEventPriority: 536870912,
  };
  return { renderer, tell, scrolling, typing, getShown: () => shown };
}
