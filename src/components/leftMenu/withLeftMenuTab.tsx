import { useEffect, useState, type ComponentType } from "react";
import { navigationSelectors } from "@/models/navigation/selectors";
import { useSelectorEvenIfHidden } from "@/store/views";

export const leftMenuTabTypes = { NAV: "nav", SETTINGS: "settings" } as const;
export type LeftMenuTab = (typeof leftMenuTabTypes)[keyof typeof leftMenuTabTypes];

export interface LeftMenuTabProps {
  readonly selectedTab: LeftMenuTab;
  readonly onChangeSelectedTab: (tab: LeftMenuTab) => void;
}

/** Stores which tab is selected. When the menu closes, the navigation is selected again. */
export const withLeftMenuTab = (View: ComponentType<LeftMenuTabProps>) =>
  function LeftMenuWithTab() {
    const [selectedTab, onChangeSelectedTab] = useState<LeftMenuTab>(leftMenuTabTypes.NAV);
    const isOpened = useSelectorEvenIfHidden(navigationSelectors.selectIsDrawerNavigationOpened);
    useEffect(() => {
      if (!isOpened) onChangeSelectedTab(leftMenuTabTypes.NAV);
    }, [isOpened]);
    return <View selectedTab={selectedTab} onChangeSelectedTab={onChangeSelectedTab} />;
  };
