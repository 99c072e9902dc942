import { useImperativeHandle, useLayoutEffect, useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { BottomUpScrollViewProps } from "./bottomUpScrollView";

export const bottomUpRow = {};

/** A browser can begin at the bottom by itself, and counts down from 0 there. */
export function BottomUpScrollView({
  ref,
  rows,
  keepsPlace,
  onScroll,
  ...props
}: BottomUpScrollViewProps) {
  const view = useRef<ScrollView>(null);
  const scrollTo = (offset: number) => {
    view.current?.scrollTo({ y: -offset, animated: false });
    onScroll(offset);
  };
  useImperativeHandle(ref, () => ({ scrollTo }));

  useLayoutEffect(() => {
    if (!keepsPlace) view.current?.scrollTo({ y: 0, animated: false });
  }, [keepsPlace]);

  return (
    <ScrollView
      {...props}
      ref={view}
      style={styles.bottomUp}
      onScroll={({ nativeEvent }) => {
        const offset = -nativeEvent.contentOffset.y;
        // A browser keeps what is in sight in place, but not while it stands at the very end.
        if (keepsPlace && offset === 0) scrollTo(1);
        else onScroll(offset);
      }}
    >
      {rows}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ bottomUp: { flexDirection: "column-reverse" } });
