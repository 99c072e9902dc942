import { useState } from "react";

/**
 * Returns a value from the store that the user can change in a modal, and a function to change it.
 * The changed value is kept until the stored value changes, even if the modal is closed.
 */
export function useDraftValue<Value>(storedValue: Value) {
  const [held, setHeld] = useState({ value: storedValue, storedValue });
  const value = held.storedValue === storedValue ? held.value : storedValue;
  return [value, (newValue: Value) => setHeld({ value: newValue, storedValue })] as const;
}
