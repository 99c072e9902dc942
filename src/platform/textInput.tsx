import { useImperativeHandle, useLayoutEffect, useRef, type ComponentPropsWithRef } from "react";
import { TextInput as Input } from "react-native";
import { isIOS } from "./platformInfo";

export type TextInput = Input;

/**
 * React Native's text field, but it gives up the focus before it unmounts. Otherwise, Android keeps
 * the keyboard open and focuses another field, which receives the next typed text.
 */
export function TextInput({ ref, ...props }: ComponentPropsWithRef<typeof Input>) {
  const input = useRef<Input>(null);
  useImperativeHandle<Input | null, Input | null>(ref, () => input.current, []);
  useLayoutEffect(() => {
    const field = input.current;
    return () => {
      if (!isIOS) field?.blur();
    };
  }, []);
  return <Input {...props} ref={input} />;
}
