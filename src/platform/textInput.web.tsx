import { useState, type ComponentPropsWithRef } from "react";
import { TextInput as Input } from "react-native";

export type TextInput = Input;

// React Native calls this function when a list scrolls, to close the keyboard. But a browser also
// scrolls to show the text that the user types, and the field would then lose the focus.
Input.State.blurTextInput = () => undefined;

/** Like React Native's text field, but `autoFocus` puts the cursor at the end of the text. */
export function TextInput(props: ComponentPropsWithRef<typeof Input>) {
  const { value = "", autoFocus, multiline } = props;
  const [end] = useState({ start: value.length }); // a new object would move the cursor again
  return <Input {...props} {...(autoFocus && multiline && { selection: end })} />;
}
