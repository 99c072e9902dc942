import { act, renderHook } from "@testing-library/react-native";
import type { TextInputSelectionChangeEvent } from "react-native";
import { useTypedText } from "@/components/common/form/useTypedText";
import { useMarkdownInput } from "./useMarkdownInput";

const createSelectionEvent = (start: number, end = start) =>
  ({ nativeEvent: { selection: { start, end } } }) as TextInputSelectionChangeEvent;

function useTestInput() {
  const { text, readText, inputProps } = useTypedText({ storedText: "a" });
  return useMarkdownInput(text, readText, inputProps.onChangeText);
}

test.each([
  { order: "new text", isTextFirst: true },
  { order: "new cursor", isTextFirst: false },
])("inserts Markdown at the cursor when the device reports the $order first", ({ isTextFirst }) => {
  const { result } = renderHook(useTestInput);
  const { inputProps, onPressFormat } = result.current;
  const type = (text: string) => {
    const tell = [
      () => inputProps.onChangeText?.(text),
      () => inputProps.onSelectionChange?.(createSelectionEvent(text.length)),
    ];
    (isTextFirst ? tell : tell.reverse()).forEach((step) => step());
  };
  act(() => type("ab"));
  // If `selection` stayed set, the user could not move the cursor.
  expect(result.current.inputProps.selection).toBeUndefined();
  act(() => {
    type("abc");
    onPressFormat("Underline");
  });
  expect(result.current.inputProps).toMatchObject({
    value: "abc____",
    selection: { start: 5, end: 5 },
  });
});
