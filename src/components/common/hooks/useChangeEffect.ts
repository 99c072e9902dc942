import { useEffectEvent, useLayoutEffect, useRef } from "react";

/** Calls `onChange` after each change of the value, before the next paint, but not on mount. */
export function useChangeEffect<Value>(value: Value, onChange: (previous: Value) => void): void {
  const latest = useRef(value);
  const callOnChange = useEffectEvent(onChange);
  useLayoutEffect(() => {
    const previous = latest.current;
    latest.current = value;
    if (previous !== value) callOnChange(previous);
  }, [value]);
}
