import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { BottomUpScrollViewProps } from "./bottomUpScrollView";

export const bottomUpRow = {};

/** A browser can begin at the bottom by itself, and counts down from 0 there. */
export function BottomUpScrollView({
  ref,
  rows,
  keepsPlace,
  onScroll,
  onTouch,
  ...props
}: BottomUpScrollViewProps) {
  const view = useRef<ScrollView>(null);
  const scrollTo = (offset: number) => {
    view.current?.scrollTo({ y: -offset, animated: false });
    onScroll(offset);
  };
  useImperativeHandle(ref, () => ({ scrollTo }));

  const tellOfTouch = useEffectEvent(onTouch);
  useEffect(() => {
    const node = view.current?.getScrollableNode() as HTMLElement;
    let last = -Infinity;
    const listener = ({ timeStamp }: Event) => {
      // A wheel tells of itself all the time.
      if (timeStamp > last + 500) tellOfTouch();
      last = timeStamp;
    };
    scrollInputEvents.forEach((touch) => node.addEventListener(touch, listener, { passive: true }));
    return () => scrollInputEvents.forEach((touch) => node.removeEventListener(touch, listener));
  }, []);

  useLayoutEffect(() => {
    if (!keepsPlace) view.current?.scrollTo({ y: 0, animated: false });
  }, [keepsPlace]);

  const [isCovered, setIsCovered] = useState(false);
  return (
    <ScrollView
      {...props}
      ref={view}
      onLayout={({ nativeEvent }) => setIsCovered(nativeEvent.layout.height === 0)}
      style={[styles.bottomUp, isCovered && noScrollAnchorStyle]}
      onScroll={({ nativeEvent }) => {
        const offset = -nativeEvent.contentOffset.y;
        // A browser keeps what is in sight in place, but not while it stands at the very end.
        if (keepsPlace && offset === 0) scrollTo(1);
        else onScroll(offset);
      }}
    >
      {/* Without flexible heights, a thousand rows cost a browser little. */}
      <div>{rows}</div>
    </ScrollView>
  );
}

const scrollInputEvents = ["wheel", "touchmove", "pointerdown", "keydown"];

/** A browser that keeps rows in place leads to the wrong ones when another screen uncovers the list. */
const noScrollAnchorStyle: object = { overflowAnchor: "none" };

const styles = StyleSheet.create({ bottomUp: { flexDirection: "column-reverse" } });
