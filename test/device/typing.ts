import type { PhonePlatform } from "@/platform/phone";
import { flattenViews, getText, type View } from "./View";

interface Field {
  text: string;
  /** Number of text changes that the device has reported to the app. */
  changes: number;
  /** Text that the app last rendered in the field. */
  rendered: string;
}

const autocorrections: ReadonlyMap<string, string> = new Map([
  ["teh", "the"],
  ["i", "I"],
  ["im", "I'm"],
]);

/** Time in milliseconds until the device shows what the app has rendered. */
const FRAME_MS = 16;

const getRenderedText = (view: View) => {
  const { text } = view.props;
  return typeof text === "string" ? text : getText(view);
};

/**
 * Simulates text fields. A field ignores a text from the app if the user has typed more since: see
 * ReactEditText.kt and RCTTextInputComponentView.mm. On iOS, some words are autocorrected.
 */
export function simulateTyping(
  phone: PhonePlatform,
  tell: (view: View, type: string, payload: object) => void,
) {
  const fields = new Map<number, Field>();
  const find = (view: View) => {
    const given = getRenderedText(view);
    const field = fields.get(view.tag) ?? { text: given, changes: 0, rendered: given };
    fields.set(view.tag, field);
    return field;
  };
  const change = (view: View, text: string) => {
    const field = find(view);
    field.text = text;
    field.changes++;
    tell(view, "topChange", { text, eventCount: field.changes });
  };
  const correctionOf = (text: string) =>
    phone === "ios" ? autocorrections.get(text.split(" ").at(-1) ?? "") : undefined;

  return {
    textIn: (view: View) => find(view).text,
    /** Types letter by letter at the end of the text. */
    type(view: View, text: string) {
      for (const letter of text) change(view, find(view).text + letter);
    },
    correct(view: View) {
      const { text } = find(view);
      const word = correctionOf(text);
      if (word) change(view, text.replace(/[^ ]*$/, word));
    },
    draw(views: readonly View[]) {
      for (const view of flattenViews(views).filter(({ name }) => name.includes("TextInput"))) {
        const field = find(view);
        const given = getRenderedText(view);
        const knownChanges = view.props["mostRecentEventCount"];
        // Android ignores a text that was rendered before the app received the latest typed text.
        const isLate = phone === "android" && knownChanges !== field.changes;
        if (given === field.rendered || isLate) continue;
        field.rendered = given;
        setTimeout(() => {
          if (knownChanges !== field.changes) return;
          const word = correctionOf(field.text);
          field.text = given;
          if (!given && word) change(view, word);
        }, FRAME_MS);
      }
    },
    /** Sets a field's text, unless the user has typed something that the app does not know yet. */
    setText(view: View, knownChanges: unknown, text: unknown) {
      const field = find(view);
      if (knownChanges === field.changes && typeof text === "string") field.text = text;
    },
  };
}
