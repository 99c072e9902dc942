import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CardSection } from "@/components/card/CardSection";
import { ChecklistIcon } from "@/components/card/icons";
import { CardDetailsBoundary } from "@/components/card/opening/CardDetailsBoundary";
import { useProgressiveList } from "@/components/common/hooks/useProgressiveList";
import { InputModal } from "@/components/common/overlay/InputModal";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { checklistsActions } from "@/models/cards/checklists/actions";
import { checklistsSelectors } from "@/models/cards/checklists/selectors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector } from "@/store/views";
import { ChecklistItemRow } from "./ChecklistItemRow";

interface CardChecklistProps {
  readonly taskId: string;
}

export const CardChecklist = ({ taskId }: CardChecklistProps) => (
  <CardSection Icon={ChecklistIcon} title={i18n.t("Checklist")}>
    <View style={styles.items}>
      <CardDetailsBoundary taskId={taskId}>
        <ChecklistItems taskId={taskId} />
        <AddChecklistItem taskId={taskId} />
      </CardDetailsBoundary>
    </View>
  </CardSection>
);

function ChecklistItems({ taskId }: CardChecklistProps) {
  const itemIds = useSelector((state) =>
    checklistsSelectors.selectChecklistItemsIdsByTaskId(state, { taskId }),
  );
  return useProgressiveList(itemIds, taskId, 10).slicedItemIds.map((itemId) => (
    <ChecklistItemRow key={itemId} taskId={taskId} checklistItemId={itemId} />
  ));
}

function AddChecklistItem({ taskId }: CardChecklistProps) {
  const dispatch = useDispatch();
  const color = useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId }));
  const [isModalVisible, setIsModalVisible] = useState(false);
  return (
    <>
      <TextButton
        text={i18n.t("ADD ITEM TO LIST")}
        style={styles.addButton}
        onPress={() => setIsModalVisible(true)}
      />
      <InputModal
        isVisible={isModalVisible}
        title={i18n.t("Add checklist item")}
        color={color}
        submitText={i18n.t("ADD")}
        onSubmit={(name) => {
          if (!name) return;
          dispatch(checklistsActions.onAddItemToChecklist(taskId, null, name));
          setIsModalVisible(false);
        }}
        onClose={() => setIsModalVisible(false)}
      />
    </>
  );
}

const { boldFontWeight, gridCellSize, normalFontSize } = metrics;

const styles = StyleSheet.create({
  items: { paddingLeft: 7 * gridCellSize },
  addButton: { color: colors.blueGreyColor, fontSize: normalFontSize, fontWeight: boldFontWeight },
});
