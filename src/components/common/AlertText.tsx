import { useEffect } from "react";
import { AccessibilityInfo, type StyleProp, type TextStyle } from "react-native";
import { Text } from "./Text";

interface AlertTextProps {
  readonly children: string | null;
  readonly style?: StyleProp<TextStyle>;
}

/** A text that a screen reader says as soon as it comes or changes. */
export function AlertText({ children, style }: AlertTextProps) {
  useEffect(() => {
    // The role is enough for a browser, but not for a phone.
    if (children) AccessibilityInfo.announceForAccessibility(children);
  }, [children]);
  return (
    <Text accessibilityRole="alert" style={style}>
      {children}
    </Text>
  );
}
