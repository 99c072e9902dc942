import { View, type ViewProps } from "react-native";

export interface CoverableViewProps extends ViewProps {
  readonly isOnTop: boolean;
}

/** One of several views that cover each other. Covered views can't be focused or read aloud. */
export const CoverableView = ({ isOnTop, ...props }: CoverableViewProps) => (
  // With `collapsable={false}`, React Native always keeps a native view here. Otherwise, the view
  // would come and go with `isOnTop`, and each time, a text field inside would lose the focus.
  <View {...props} collapsable={false} aria-hidden={!isOnTop} />
);
