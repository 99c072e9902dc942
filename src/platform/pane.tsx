import { View, type ViewProps } from "react-native";

export interface PaneProps extends ViewProps {
  readonly isOnTop: boolean;
}

/** One of several views that cover each other. Covered views can't be focused or read aloud. */
export const Pane = ({ isOnTop, ...props }: PaneProps) => (
  // `collapsable={false}` makes React Native keep a native view for this component. Otherwise, that
  // view would come and go with `isOnTop`. Each time, the children would be detached, and a text
  // field would lose the focus.
  <View {...props} collapsable={false} aria-hidden={!isOnTop} />
);
