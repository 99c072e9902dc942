import { NumberStepper } from "@/components/common/NumberStepper";
import { FormCaption, ModalForm } from "@/components/common/overlay/ModalForm";
import { PickerField } from "@/components/common/PickerField";
import { useMoveCard, type MoveCardProps } from "./useMoveCard";

/** Form in which the user moves a card on Android. Render it in a `PanelModal`. */
export function MoveCardModal(props: MoveCardProps) {
  const { spaces, lists, spaceId, listId, areListsLoaded, ...form } = useMoveCard(props);
  return (
    <ModalForm
      title="Move card"
      color={form.color}
      isSubmitDisabled={!areListsLoaded}
      onSubmit={form.onSubmit}
      onClose={props.onClose}
    >
      <FormCaption>Space:</FormCaption>
      <PickerField
        label="Space"
        items={spaces}
        selectedValue={spaceId}
        onSelect={form.onSelectSpace}
      />
      <FormCaption>List:</FormCaption>
      <PickerField
        label="List"
        items={lists}
        selectedValue={listId}
        placeholder="New List"
        onSelect={form.onSelectList}
      />
      <FormCaption>Position:</FormCaption>
      <NumberStepper value={form.position} increment={form.increment} decrement={form.decrement} />
    </ModalForm>
  );
}
