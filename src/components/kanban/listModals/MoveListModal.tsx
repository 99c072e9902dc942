import { UnderlinedInput } from "@/components/common/form/UnderlinedInput";
import { useTypedText } from "@/components/common/form/useTypedText";
import { FormCaption, ModalForm } from "@/components/common/overlay/ModalForm";
import { PanelModal } from "@/components/common/overlay/PanelModal";
import { PickerField } from "@/components/common/PickerField";
import { useSpacePickerItems } from "@/components/kanban/pickers/useSpacePickerItems";
import { useSpaceLists } from "@/components/kanban/pickers/useSpaceLists";
import { listsActions } from "@/models/cards/lists/actions";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { unfilteredDropIndex } from "@/models/cards/orderValues";
import { useDispatch, useSelector } from "@/store/views";
import type { ListModalProps } from "./ListModalProps";
import { useDraftValue } from "./useDraftValue";

export function MoveListModal({ listId, isVisible, onClose }: ListModalProps) {
  const ownSpaceId =
    useSelector((state) => listsSelectors.selectProjectIdByListId(state, { listId })) ?? "";
  const currentIndex = useSelector((state) =>
    listsSelectors
      .selectProjectNotArchivedListIdsInOrder(state, { projectId: ownSpaceId })
      .indexOf(listId),
  );
  const [spaceId, onSelectSpace] = useDraftValue(ownSpaceId);
  const [position, onChangePosition] = useDraftValue(String(currentIndex + 1));
  return (
    <PanelModal isVisible={isVisible} onClose={onClose}>
      <MoveListForm
        listId={listId}
        spaceId={spaceId}
        storedPosition={position}
        onSelectSpace={onSelectSpace}
        onChangePosition={onChangePosition}
        onClose={onClose}
      />
    </PanelModal>
  );
}

interface MoveListFormProps extends Omit<ListModalProps, "isVisible"> {
  readonly spaceId: string;
  /** Position among the unarchived lists, starting at 1. Shown until the user types another one. */
  readonly storedPosition: string;
  readonly onSelectSpace: (spaceId: string) => void;
  readonly onChangePosition: (position: string) => void;
}

function MoveListForm({ listId, spaceId, storedPosition, ...form }: MoveListFormProps) {
  const dispatch = useDispatch();
  const position = useTypedText({ storedText: storedPosition });
  const color = useSelector((state) => listsSelectors.selectListColor(state, { listId }));
  const allListIds = useSelector((state) =>
    listsSelectors.selectProjectListIdsInOrder(state, { projectId: spaceId }),
  );
  const { listIds, areLoaded } = useSpaceLists(spaceId);
  const submit = () => {
    // The keyboard's Return key also submits the form, even while the submit button is disabled.
    if (!areLoaded) return;
    const lastIndex = listIds.filter((id) => id !== listId).length;
    const place = Math.round(Number(position.readText()) || 1);
    const index = Math.min(Math.max(0, place - 1), lastIndex);
    const indexAmongAll = unfilteredDropIndex(listId, index, allListIds, listIds);
    dispatch(listsActions.onMoveList(listId, indexAmongAll, spaceId));
    form.onClose();
  };
  return (
    <ModalForm
      title="Move list"
      color={color}
      isSubmitDisabled={!areLoaded}
      onSubmit={submit}
      onClose={form.onClose}
    >
      <FormCaption>Space:</FormCaption>
      <PickerField
        label="Space"
        items={useSpacePickerItems(spaceId)}
        selectedValue={spaceId}
        onSelect={form.onSelectSpace}
      />
      <FormCaption>Position:</FormCaption>
      <UnderlinedInput
        aria-label="position"
        placeholder="position"
        color={color}
        inputMode="numeric"
        {...position.inputProps}
        onChangeText={(newPosition) => {
          position.inputProps.onChangeText(newPosition);
          form.onChangePosition(newPosition);
        }}
        onSubmitEditing={submit}
      />
    </ModalForm>
  );
}
