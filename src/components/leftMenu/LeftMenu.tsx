import { memo, useRef } from "react";
import { StyleSheet, View, type FlatList } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { LeftMenuHeader } from "./LeftMenuHeader";
import { LeftMenuNav } from "./LeftMenuNav";
import { LeftMenuSettings } from "./settings/LeftMenuSettings";
import {
  leftMenuTabTypes,
  withLeftMenuTab,
  type LeftMenuTab,
  type LeftMenuTabProps,
} from "./withLeftMenuTab";

const LeftMenuView = memo(function LeftMenuView({
  selectedTab,
  onChangeSelectedTab,
}: LeftMenuTabProps) {
  const { top, bottom } = useSafeAreaInsets();
  const list = useRef<FlatList>(null);
  const areSettingsShown = selectedTab === leftMenuTabTypes.SETTINGS;

  const onChangeTab = (tab: LeftMenuTab) => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    onChangeSelectedTab(tab);
  };

  return (
    <View
      style={[styles.menu, { paddingTop: Math.max(top, MIN_TOP_PADDING), paddingBottom: bottom }]}
    >
      <LeftMenuHeader selectedTab={selectedTab} onChangeSelectedTab={onChangeTab} />
      {/* Keep the list mounted behind the settings: it fetches its data and keeps its state. */}
      <LeftMenuNav listRef={list} style={areSettingsShown && styles.hidden} />
      {areSettingsShown && <LeftMenuSettings />}
    </View>
  );
});

/** Side menu with the spaces and conversations of the workspace, or with the settings. */
export const LeftMenu = withLeftMenuTab(LeftMenuView);

/** Minimum top padding, for iPhones whose safe-area inset is 0 while the status bar is hidden. */
const MIN_TOP_PADDING = 20;

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: colors.darkTwoColor },
  hidden: { display: "none" },
});
