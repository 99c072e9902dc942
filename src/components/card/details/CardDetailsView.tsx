import { StyleSheet, View } from "react-native";
import { EntityType } from "@/client/entityEnums";
import { CardAccessBoundary } from "@/components/card/opening/CardAccessBoundary";
import { CardOptionsActionSheet } from "@/components/card/options/CardOptionsActionSheet";
import { MessageBoard } from "@/components/chat/MessageBoard";
import { colors } from "@/components/common/tokens/colors";
import { isIOS } from "@/platform/platformInfo";
import { CardDetailsTab } from "./CardDetailsTab";
import { CardTabs } from "./CardTabs";
import { DetailsTab } from "./DetailsTab";
import type { CardDetailsViewProps } from "./withCardDetails";

export const CardDetailsView = (props: CardDetailsViewProps) => (
  <View style={styles.screen}>
    <CardAccessBoundary taskId={props.taskId}>
      <CardTabs {...props} />
      {props.selectedTab === CardDetailsTab.DETAILS ? (
        <DetailsTab taskId={props.taskId} />
      ) : (
        <MessageBoard objectId={props.taskId} objectType={EntityType.TASK_DATA} />
      )}
      {isIOS && <CardOptionsActionSheet taskId={props.taskId} />}
    </CardAccessBoundary>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, width: "100%", backgroundColor: colors.whiteTwoColor },
});
