import { useImperativeHandle, useRef, type ReactElement, type Ref } from "react";
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from "react-native";
import { isIOS } from "./platformInfo";

export interface BottomUpScroller {
  /** Tells of it at once; the phone itself may do so later. */
  readonly scrollTo: (offset: number) => void;
}

export interface BottomUpScrollViewProps {
  readonly ref: Ref<BottomUpScroller>;
  /** From top to bottom. Each is a view that has `bottomUpRow` in its style. */
  readonly rows: readonly ReactElement[];
  /** Whether rows that come in below leave in place what is in sight. */
  readonly keepsPlace: boolean;
  /** Tells how far the list is from its bottom. */
  readonly onScroll: (offset: number) => void;
  readonly scrollEventThrottle: number;
  /** A person begins to scroll. */
  readonly onTouch: () => void;
}

// Upside down, with each row turned back. So the phone itself keeps to the bottom when the keyboard
// opens and when rows come in above. Android is slow at mirroring: there all is turned by 180 degrees.
const upsideDownStyle = { transform: isIOS ? [{ scaleY: -1 }] : [{ scale: -1 }] };

export const { bottomUpRow } = StyleSheet.create({ bottomUpRow: upsideDownStyle });

/** A list that is read from its bottom, like a chat. */
export function BottomUpScrollView({
  ref,
  rows,
  keepsPlace,
  onScroll,
  onTouch,
  ...props
}: BottomUpScrollViewProps) {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({
    scrollTo(offset) {
      view.current?.scrollTo({ y: offset, animated: false });
      onScroll(offset);
    },
  }));
  const tellOffset = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onScroll(nativeEvent.contentOffset.y);
  return (
    <ScrollView
      {...props}
      ref={view}
      style={upsideDownStyle}
      onScrollBeginDrag={() => onTouch()}
      onScroll={tellOffset}
      // The last of these events may come before the end: that of the drag, or of the fling after it.
      onScrollEndDrag={tellOffset}
      onMomentumScrollEnd={tellOffset}
      // Without this option, an iPhone would later go on from the row that it kept in place before.
      maintainVisibleContentPosition={{ minIndexForVisible: keepsPlace ? 1 : 0 }}
      // A tap on an iPhone's clock would lead to the bottom, and Android's indicator is at the left.
      scrollsToTop={false}
      showsVerticalScrollIndicator={isIOS}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
    >
      <View style={styles.bottom} />
      {[...rows].reverse()}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  /** Takes no room. Up to 10 points above its bottom a list keeps this in place, and so follows what comes. */
  bottom: { height: 11, marginBottom: -11 },
});
