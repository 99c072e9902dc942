import { View, type ViewProps } from "react-native";

export interface PaneProps extends ViewProps {
  readonly isOnTop: boolean;
}

/** One of several views that cover each other. Only that on top has the focus and is read aloud. */
export const Pane = ({ isOnTop, ...props }: PaneProps) => (
  <View {...props} aria-hidden={!isOnTop} />
);
