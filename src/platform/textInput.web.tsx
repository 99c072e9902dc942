import { useState, type ComponentPropsWithRef } from "react";
import { TextInput as Input } from "react-native";

export type TextInput = Input;

// React Native takes the focus from a field by this as soon as a list or form around it scrolls. On a
// phone only a finger scrolls, but a browser also does, to show what is being typed.
Input.State.blurTextInput = () => undefined;

/** React Native's own, but who opens a text of several lines goes on at its end, as on a phone. */
export function TextInput(props: ComponentPropsWithRef<typeof Input>) {
  const { value = "", autoFocus, multiline } = props;
  const [end] = useState({ start: value.length }); // a new one would move the cursor again
  return <Input {...props} {...(autoFocus && multiline && { selection: end })} />;
}
