import { View } from "react-native";
import { CardOptionsPopover } from "@/components/card/options/CardOptionsPopover";
import { tabBarStyle } from "@/components/card/tabBarStyle";
import { TabNavigation } from "@/components/common/header/TabNavigation";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { isIOS } from "@/platform/platformInfo";
import { CardDetailsTab } from "./CardDetailsTab";
import type { CardDetailsViewProps } from "./withCardDetails";

/**
 * Switches between a card's details and its comments. On Android, also opens the card's options.
 */
export const CardTabs = ({ taskId, selectedTab, onChangeTab, taskColor }: CardDetailsViewProps) => (
  <View style={tabBarStyle}>
    <TabNavigation
      tabItems={tabItems}
      selectedTab={selectedTab}
      activeColor={taskColor}
      onChangeTab={onChangeTab}
      moreButtonRenderer={isIOS ? null : () => <CardOptionsPopover taskId={taskId} />}
      additionalOffset={4 * metrics.gridCellSize}
    />
  </View>
);

const tabItems = Object.values(CardDetailsTab).map((tab) => ({ key: tab, text: i18n.t(tab) }));
