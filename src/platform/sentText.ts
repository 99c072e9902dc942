import { useEffect, useRef } from "react";
import { isIPhone } from "./platformInfo";

/** How long a phone may take to empty a field, in milliseconds. */
const TIME_TO_EMPTY = 250;

/**
 * For a field that the app empties as it sends the text. Whoever types on at once does so behind the old
 * text, and then the phone keeps both. An iPhone may also put the last word back, corrected.
 */
export function useSentText() {
  /** What may still be in the field. On a busy phone, that may be several messages in a row. */
  const left = useRef<readonly string[]>([]);
  useEffect(() => {
    // Only now does the phone learn what the field is to hold.
    const texts = left.current;
    const forget = () => {
      if (left.current === texts) left.current = [];
    };
    // What a busy app has yet to hear of the phone comes first.
    const timer = setTimeout(() => setTimeout(forget), TIME_TO_EMPTY);
    return () => clearTimeout(timer);
  });
  return {
    onSend: (text: string) => (left.current = [...left.current, text]),
    /** Gives what is new in the field. The app has had the first part of that before. */
    findNewText(text: string, firstPart: string) {
      const texts = left.current;
      left.current = [];
      if (texts.length === 0) return text;
      const before = texts.find((one) => text !== one && text.startsWith(one));
      if (before !== undefined) {
        left.current = [text];
        return firstPart + text.slice(before.length);
      }
      // Nobody types a whole word at once, nor so soon an "I" after a last word "i".
      const isCorrected =
        /\p{L}.*\p{L}/u.test(text) || (text === "I" && texts.some((one) => /\bi$/.test(one)));
      if (isIPhone && !firstPart && isCorrected) {
        left.current = [text];
        return "";
      }
      return text;
    },
  };
}
