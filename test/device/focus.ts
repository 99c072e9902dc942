import type { Phone } from "@/platform/phone";
import type { View } from "./View";

/**
 * Knows the field that has the focus. Where it leaves the window with that, Android keeps the keyboard
 * open, and gives the focus to the first field that is left.
 */
export function createFocus(phone: Phone, report: (failure: string) => void) {
  let field: View | undefined;
  return {
    isOn: ({ tag }: View) => tag === field?.tag,
    hear(view: View, event: string) {
      if (event === "topFocus") field = view;
      if (event === "topBlur") field = undefined;
    },
    /** As the views change. */
    check(views: readonly View[]) {
      if (phone !== "android" || !field || isInWindow(field, views)) return;
      report(`"${String(field.props["accessibilityLabel"])}" leaves the window with the focus`);
      field = undefined;
    },
  };
}

/** Of several screens, only that on top is in the window. */
const isInWindow = (field: View, views: readonly View[]): boolean =>
  views.some(
    ({ tag, name, children }) =>
      tag === field.tag ||
      isInWindow(field, name === "RNSScreenStack" ? children.slice(-1) : children),
  );
