import { View, type ViewProps } from "react-native";

export interface PaneProps extends ViewProps {
  readonly isOnTop: boolean;
}

/** One of several views that cover each other. Only that on top has the focus and is read aloud. */
export const Pane = ({ isOnTop, ...props }: PaneProps) => (
  // Else a phone would take what it holds out of the window, and put it back, as that changes.
  <View {...props} collapsable={false} aria-hidden={!isOnTop} />
);
