import type { ReactElement } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { isIOS } from "@/platform/platformInfo";
import { getAnnouncedRole } from "@/platform/announcedRole";

interface TabItem<Key extends string = string> {
  readonly key: Key;
  readonly text: string;
}

interface TabNavigationProps<Key extends string> {
  readonly tabItems: readonly TabItem<Key>[];
  readonly selectedTab: Key;
  readonly onChangeTab: (key: Key) => void;
  /** Colour of the line below the selected tab. Null if the colour is not loaded yet. */
  readonly activeColor?: string | null;
  /** Renders an element at the right end of the bar. */
  readonly moreButtonRenderer?: (() => ReactElement) | null;
  /** Margin on the left and right of the tabs, in points. */
  readonly additionalOffset?: number;
  readonly wrapperBackgroundColorIOS?: string;
}

/** Bar of tabs below a screen's header. The parent component stores which tab is selected. */
export const TabNavigation = <Key extends string>({
  tabItems,
  selectedTab,
  onChangeTab,
  activeColor,
  moreButtonRenderer,
  additionalOffset = 0,
  wrapperBackgroundColorIOS = colors.whiteTwoColor,
}: TabNavigationProps<Key>) => (
  <View style={[styles.bar, isIOS && { backgroundColor: wrapperBackgroundColorIOS }]}>
    <View accessibilityRole="tablist" style={[styles.tabs, { marginHorizontal: additionalOffset }]}>
      {tabItems.map(({ key, text }) => {
        const isSelected = key === selectedTab;
        return (
          <TouchableOpacity
            key={key}
            accessibilityRole={getAnnouncedRole("tab")}
            aria-selected={isSelected}
            onPress={() => onChangeTab(key)}
            style={styles.tab}
          >
            <Text
              numberOfLines={1}
              maxFontSizeMultiplier={2} // the bar has a fixed height
              style={[styles.text, isSelected && styles.selectedText]}
            >
              {text}
            </Text>
            {isSelected && (
              <View
                style={[styles.mark, { backgroundColor: activeColor ?? colors.wisteriaColor }]}
              />
            )}
          </TouchableOpacity>
        );
      })}
    </View>
    {moreButtonRenderer?.()}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: "row", width: "100%", height: 10 * metrics.gridCellSize },
  tabs: { flex: 1, flexDirection: "row" },
  tab: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: metrics.gridCellSize,
  },
  text: { color: colors.blueGreyColor, fontSize: metrics.mediumFontSize },
  selectedText: { color: colors.blackColor },
  mark: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    height: 3,
    borderTopLeftRadius: metrics.smallBorderRadius,
    borderTopRightRadius: metrics.smallBorderRadius,
  },
});
