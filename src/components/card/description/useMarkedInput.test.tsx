import { act, renderHook } from "@testing-library/react-native";
import { useState } from "react";
import type { TextInputSelectionChangeEvent } from "react-native";
import { useMarkedInput } from "./useMarkedInput";

const moveTo = (start: number, end = start) =>
  ({ nativeEvent: { selection: { start, end } } }) as TextInputSelectionChangeEvent;

test.each([
  { order: "text first", isTextFirst: true },
  { order: "cursor first", isTextFirst: false },
])("marks stand where the cursor is, when the phone tells the $order", ({ isTextFirst }) => {
  const { result } = renderHook(() => useMarkedInput(...useState("a")));
  const tellText = () => act(() => result.current.inputProps.onChangeText?.("ab"));
  const tellCursor = () => act(() => result.current.inputProps.onSelectionChange?.(moveTo(2)));
  (isTextFirst ? [tellText, tellCursor] : [tellCursor, tellText]).forEach((tell) => tell());
  expect(result.current.inputProps.selection).toBeUndefined(); // else the cursor could not move
  act(() => result.current.onPressMark("Underline"));
  expect(result.current.inputProps).toMatchObject({
    value: "ab____",
    selection: { start: 4, end: 4 },
  });
});
