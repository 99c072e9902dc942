import { useEffect, useRef } from "react";
import { isIOS } from "./platformInfo";

/** Time in milliseconds after which the device has surely cleared a text field. */
const CLEAR_FIELD_TIMEOUT_MS = 250;

/**
 * Finds the unsent text in a message field. The device clears the field a moment after sending.
 * Text that the user types before then is added to the sent text. On iOS, autocorrection may also
 * insert the last sent word into the cleared field.
 */
export function useUnsentTextFinder() {
  /** Sent texts that may still be in the field. On a slow device, there may be several. */
  const left = useRef<readonly string[]>([]);
  useEffect(() => {
    // Start the timer after the render, because only then is the device told to clear the field.
    const texts = left.current;
    const forget = () => {
      if (left.current === texts) left.current = [];
    };
    // The second timer lets the app first handle the typing events that are already waiting.
    const timer = setTimeout(() => setTimeout(forget), CLEAR_FIELD_TIMEOUT_MS);
    return () => clearTimeout(timer);
  });
  return {
    onSend: (text: string) => (left.current = [...left.current, text]),
    /** Returns the unsent text in the field. `firstPart` is the unsent text before this change. */
    find(text: string, firstPart: string) {
      const texts = left.current;
      left.current = [];
      if (texts.length === 0) return text;
      const before = texts.find((one) => text !== one && text.startsWith(one));
      if (before !== undefined) {
        left.current = [text];
        return firstPart + text.slice(before.length);
      }
      // If several letters appear at once, they come from autocorrection, not from typing. An "I"
      // after a sent text that ends with the word "i" comes from autocorrection, too.
      const isCorrected =
        /\p{L}.*\p{L}/u.test(text) || (text === "I" && texts.some((one) => /\bi$/.test(one)));
      if (isIOS && !firstPart && isCorrected) {
        left.current = [text];
        return "";
      }
      return text;
    },
  };
}
