import type { PhonePlatform } from "@/platform/phone";
import type { View } from "./View";

/**
 * Tracks which text field has the focus. Reports a failure if that field is removed on Android,
 * which would keep the keyboard open and focus the first remaining field.
 */
export function createFocusTracker(phone: PhonePlatform, report: (failure: string) => void) {
  let field: View | undefined;
  return {
    isOn: ({ tag }: View) => tag === field?.tag,
    handleEvent(view: View, event: string) {
      if (event === "topFocus") field = view;
      if (event === "topBlur") field = undefined;
    },
    /** Call this whenever the views change. */
    check(views: readonly View[]) {
      if (phone !== "android" || !field || isInWindow(field, views)) return;
      report(`"${String(field.props["accessibilityLabel"])}" leaves the window with the focus`);
      field = undefined;
    },
  };
}

/** Whether a field is in the window. In a stack of screens, only the top screen is. */
const isInWindow = (field: View, views: readonly View[]): boolean =>
  views.some(
    ({ tag, name, children }) =>
      tag === field.tag ||
      isInWindow(field, name === "RNSScreenStack" ? children.slice(-1) : children),
  );
