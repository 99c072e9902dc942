import { useRef } from "react";
import { isIPhone } from "./platformInfo";

/** How long a phone may take to empty a field, in milliseconds. */
const TIME_TO_EMPTY = 250;

/**
 * For a field that the app empties as it sends the text. Whoever types on at once does so behind the old
 * text, and then the phone keeps both. An iPhone may also put the last word back, corrected.
 */
export function useSentText() {
  /** What may still be in the field. */
  const left = useRef<string | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const expect = (text: string) => {
    left.current = text;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => (left.current = null), TIME_TO_EMPTY);
  };
  return {
    /** On a busy phone, the message before may still stand in front of it. */
    onSend: (text: string) => expect(left.current ?? text),
    /** Gives what is new in the field. The app has had the first part of that before. */
    findNewText(text: string, firstPart: string) {
      const before = left.current;
      left.current = null;
      if (before === null) return text;
      if (text !== before && text.startsWith(before)) {
        expect(text);
        return firstPart + text.slice(before.length);
      }
      // Nobody types a whole word at once, nor so soon an "I" after a last word "i".
      const isCorrected = /\p{L}.*\p{L}/u.test(text) || (text === "I" && /\bi$/.test(before));
      if (isIPhone && !firstPart && isCorrected) {
        expect(text);
        return "";
      }
      return text;
    },
  };
}
