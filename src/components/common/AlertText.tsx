import { useEffect } from "react";
import { AccessibilityInfo, type StyleProp, type TextStyle } from "react-native";
import { Text } from "./Text";

interface AlertTextProps {
  readonly children: string | null;
  readonly style?: StyleProp<TextStyle>;
}

/** Text that screen readers announce when it appears or changes. */
export function AlertText({ children, style }: AlertTextProps) {
  useEffect(() => {
    // In a browser, the `alert` role causes the announcement. iOS and Android need this call.
    if (children) AccessibilityInfo.announceForAccessibility(children);
  }, [children]);
  return (
    <Text accessibilityRole="alert" style={style}>
      {children}
    </Text>
  );
}
