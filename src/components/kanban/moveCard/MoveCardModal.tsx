import { StyleSheet } from "react-native";
import { NumberStepper } from "@/components/common/NumberStepper";
import { ModalForm } from "@/components/common/overlay/ModalForm";
import { PickerField } from "@/components/common/PickerField";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { useMoveCard, type MoveCardProps } from "./useMoveCard";

/** What an Android phone shows in a `PanelModal`. */
export function MoveCardModal(props: MoveCardProps) {
  const { spaces, lists, spaceId, listId, areListsKnown, ...form } = useMoveCard(props);
  return (
    <ModalForm
      title="Move card"
      color={form.color}
      isSubmitDisabled={!areListsKnown}
      onSubmit={form.onSubmit}
      onClose={props.onClose}
    >
      <Text style={styles.caption}>Space:</Text>
      <PickerField
        label="Space"
        items={spaces}
        selectedValue={spaceId}
        onSelect={form.onSelectSpace}
      />
      <Text style={styles.caption}>List:</Text>
      <PickerField
        label="List"
        items={lists}
        selectedValue={listId}
        placeholder="New List"
        onSelect={form.onSelectList}
      />
      <Text style={styles.caption}>Position:</Text>
      <NumberStepper value={form.position} increment={form.increment} decrement={form.decrement} />
    </ModalForm>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  caption: { marginTop: 2 * gridCellSize, marginBottom: gridCellSize, color: colors.blueGreyColor },
});
