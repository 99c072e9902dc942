import { useImperativeHandle, useLayoutEffect, useRef, type ComponentPropsWithRef } from "react";
import { TextInput as Input } from "react-native";
import { isIPhone } from "./platformInfo";

export type TextInput = Input;

/**
 * React Native's own, but it gives up the focus before it goes, which that one tries in vain. Else Android
 * would keep the keyboard open and focus another field, where all that is typed next would land.
 */
export function TextInput({ ref, ...props }: ComponentPropsWithRef<typeof Input>) {
  const input = useRef<Input>(null);
  useImperativeHandle<Input | null, Input | null>(ref, () => input.current, []);
  useLayoutEffect(() => {
    const field = input.current;
    return () => {
      if (!isIPhone) field?.blur();
    };
  }, []);
  return <Input {...props} ref={input} />;
}
