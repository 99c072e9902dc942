import { useDeferredValue, useImperativeHandle, useRef, type ReactElement, type Ref } from "react";
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from "react-native";
import { isIOS } from "./platformInfo";

export interface BottomUpScroller {
  /** Also calls `onScroll` immediately, because the system may report the new offset later. */
  readonly scrollTo: (offset: number) => void;
}

export interface BottomUpScrollViewProps {
  readonly ref: Ref<BottomUpScroller>;
  /** The rows from top to bottom. Each is a view with the style `bottomUpRow`. */
  readonly rows: readonly ReactElement[];
  /** Whether the visible rows stay in place when rows are added below them. */
  readonly keepsPlace: boolean;
  /** Called with the distance from the bottom of the list. */
  readonly onScroll: (offset: number) => void;
  readonly scrollEventThrottle: number;
  /** Called when the user starts to scroll. */
  readonly onTouch: () => void;
}

// Turn the list upside down, and each row back. The system then keeps the list at its bottom when
// the keyboard opens or rows are added above. On Android, rotate, because mirroring is slow there.
const upsideDownStyle = { transform: isIOS ? [{ scaleY: -1 }] : [{ scale: -1 }] };

export const { bottomUpRow } = StyleSheet.create({ bottomUpRow: upsideDownStyle });

/** Returns new rows a moment later. React renders them in the background for smooth scrolling. */
export const useRenderedRows = useDeferredValue;

/** A scrollable list that starts at the bottom, like a chat. */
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
  const reportOffset = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    onScroll(nativeEvent.contentOffset.y);
  return (
    <ScrollView
      {...props}
      ref={view}
      style={upsideDownStyle}
      onScrollBeginDrag={() => onTouch()}
      onScroll={reportOffset}
      // On some devices, `onScroll` misses the end of a movement. These events report it.
      onScrollEndDrag={reportOffset}
      onMomentumScrollEnd={reportOffset}
      // Never unset this option. When set again, iOS would first keep an outdated row in place.
      maintainVisibleContentPosition={{ minIndexForVisible: keepsPlace ? 1 : 0 }}
      // On iOS, a tap on the status bar would scroll to the bottom, because the list is upside
      // down. On Android, the scroll indicator would be on the left.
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
  /**
   * Invisible row at the bottom. If the user has scrolled up by at most 10 points, the system keeps
   * this row in place, and so the list shows new messages.
   */
  bottom: { height: 11, marginBottom: -11 },
});
