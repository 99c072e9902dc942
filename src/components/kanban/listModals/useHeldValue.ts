import { useState } from "react";

/**
 * A value of the store that a person changes in a modal. The change stays, also while the modal is
 * closed, until the store has a new value.
 */
export function useHeldValue<Value>(storedValue: Value) {
  const [held, setHeld] = useState({ value: storedValue, storedValue });
  const value = held.storedValue === storedValue ? held.value : storedValue;
  return [value, (newValue: Value) => setHeld({ value: newValue, storedValue })] as const;
}
