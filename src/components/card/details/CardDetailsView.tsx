import { StyleSheet, View } from "react-native";
import { EntityType } from "@/client/entityEnums";
import { CardGate } from "@/components/card/opening/CardGate";
import { CardOptionsActionSheet } from "@/components/card/options/CardOptionsActionSheet";
import { MessageBoard } from "@/components/chat/MessageBoard";
import { colors } from "@/components/common/tokens/colors";
import { isIPhone } from "@/platform/platformInfo";
import { CardDetailsTab } from "./CardDetailsTab";
import { CardTabs } from "./CardTabs";
import { DetailsTab } from "./DetailsTab";
import type { CardDetailsViewProps } from "./withCardDetails";

export const CardDetailsView = (props: CardDetailsViewProps) => (
  <View style={styles.screen}>
    <CardGate taskId={props.taskId}>
      <CardTabs {...props} />
      {props.selectedTab === CardDetailsTab.DETAILS ? (
        <DetailsTab taskId={props.taskId} />
      ) : (
        <MessageBoard objectId={props.taskId} objectType={EntityType.TASK_DATA} />
      )}
      {isIPhone && <CardOptionsActionSheet taskId={props.taskId} />}
    </CardGate>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, width: "100%", backgroundColor: colors.whiteTwoColor },
});
