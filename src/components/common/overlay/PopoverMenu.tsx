import { useLayoutEffect, useRef, useState, type ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { getAnnouncedRole } from "@/platform/announcedRole";
import { Layer } from "./Layer";

interface PopoverMenuProps<Item> {
  /** The menu opens below this element, which is usually the button that opens the menu. */
  readonly anchor: ReactNode;
  readonly isVisible: boolean;
  readonly items: readonly Item[];
  readonly renderItem: (item: Item) => ReactNode;
  readonly header?: ReactNode;
  readonly footer?: ReactNode;
  readonly onPressItem: (item: Item) => void;
  readonly onClose: () => void;
}

/** Shows the anchor, and a menu below it. The menu stays open until `isVisible` is false. */
export function PopoverMenu<Item>({
  anchor,
  isVisible,
  items,
  renderItem,
  header,
  footer,
  onPressItem,
  onClose,
}: PopoverMenuProps<Item>) {
  const anchorRef = useRef<View>(null);
  const [corner, setCorner] = useState({ left: 0, top: 0 });
  const { bottom } = useSafeAreaInsets();

  useLayoutEffect(() => {
    if (!isVisible) return;
    anchorRef.current?.measureInWindow((left, top, _width, height) =>
      setCorner({ left, top: top + height }),
    );
  }, [isVisible]);

  return (
    <>
      <View ref={anchorRef}>{anchor}</View>
      <Layer
        isVisible={isVisible}
        backdropColor={colors.blackColor}
        backdropOpacity={0}
        fadeDuration={metrics.modalTransitionDuration}
        onBackdropPress={onClose}
        onBackRequest={onClose}
      >
        {/* Empty views put the menu below the anchor. They shrink if there is too little room. */}
        <View style={[styles.screen, { paddingBottom: bottom }]}>
          <View style={[styles.space, { height: corner.top }]} />
          <View style={styles.line}>
            <View style={[styles.space, { width: corner.left }]} />
            <View style={styles.menu}>
              <ScrollView alwaysBounceVertical={false}>
                {header}
                <View role="menu">
                  {items.map((item, index) => (
                    <Pressable
                      key={index}
                      role={getAnnouncedRole("menuitem")}
                      onPress={() => onPressItem(item)}
                      style={({ pressed }) => [styles.item, pressed && styles.pressed]}
                    >
                      {renderItem(item)}
                    </Pressable>
                  ))}
                </View>
                {footer}
              </ScrollView>
            </View>
          </View>
        </View>
      </Layer>
    </>
  );
}

const { defaultBorderRadius, gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, pointerEvents: "box-none" },
  line: {
    flexDirection: "row",
    maxHeight: "100%",
    padding: gridCellSize,
    pointerEvents: "box-none",
  },
  space: { flexShrink: 1, pointerEvents: "none" },
  menu: {
    maxWidth: "100%",
    paddingVertical: gridCellSize,
    borderRadius: defaultBorderRadius,
    backgroundColor: colors.whiteTwoColor,
    boxShadow: `0 2px 10px ${colors.black25Color}`,
  },
  item: {
    minHeight: minTouchHeight,
    justifyContent: "center",
    paddingVertical: gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
  },
  pressed: { backgroundColor: colors.whiteColor },
});
