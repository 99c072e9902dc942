import { useEffect, useState, type FunctionComponent } from "react";
import {
  useIsFocused,
  useNavigation,
  type NativeStackNavigationProp,
  type ParamListBase,
} from "@/platform/navigators";
import { PauseWhileHidden } from "@/store/views";

interface RouteViewProps {
  readonly view: () => FunctionComponent;
  readonly params?: object | undefined;
}

/** Renders a screen or a part of its header. Pauses updates while another screen covers it. */
export function RouteView({ view, params }: RouteViewProps) {
  const [View] = useState(view);
  return (
    <PauseWhileHidden isHidden={!useIsScreenVisible()}>
      <View {...params} />
    </PauseWhileHidden>
  );
}

/** Whether the screen is visible. On iOS, a swipe back shows a screen before it has the focus. */
function useIsScreenVisible() {
  const isFocused = useIsFocused();
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const [isUncovered, setIsUncovered] = useState(false);
  useEffect(() => {
    if (isFocused) return;
    const stop = navigation.addListener("transitionStart", ({ data }) =>
      setIsUncovered(!data.closing),
    );
    return () => {
      stop();
      setIsUncovered(false);
    };
  }, [isFocused, navigation]);
  return isFocused || isUncovered;
}
