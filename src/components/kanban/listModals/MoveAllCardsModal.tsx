import { useState } from "react";
import { ModalForm } from "@/components/common/overlay/ModalForm";
import { PanelModal } from "@/components/common/overlay/PanelModal";
import { PickerField } from "@/components/common/PickerField";
import { useListPickerItems } from "@/components/kanban/pickers/useListPickerItems";
import { listsActions } from "@/models/cards/lists/actions";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { useDispatch, useSelector } from "@/store/views";
import type { ListModalProps } from "./ListModalProps";

export function MoveAllCardsModal({ listId, isVisible, onClose }: ListModalProps) {
  const [chosenId, setChosenId] = useState<string | null>(null);
  return (
    <PanelModal isVisible={isVisible} onClose={onClose}>
      <MoveAllCardsForm
        listId={listId}
        chosenId={chosenId}
        onChooseList={setChosenId}
        onClose={onClose}
      />
    </PanelModal>
  );
}

interface MoveAllCardsFormProps {
  readonly listId: string;
  /** ID of the list that the user has chosen. Another user may have archived that list since. */
  readonly chosenId: string | null;
  readonly onChooseList: (listId: string) => void;
  readonly onClose: () => void;
}

function MoveAllCardsForm({ listId, chosenId, onChooseList, onClose }: MoveAllCardsFormProps) {
  const dispatch = useDispatch();
  const color = useSelector((state) => listsSelectors.selectListColor(state, { listId }));
  const projectId =
    useSelector((state) => listsSelectors.selectProjectIdByListId(state, { listId })) ?? "";
  const otherIds = useSelector((state) =>
    listsSelectors.selectProjectNotArchivedListIdsInOrder(state, { projectId }),
  ).filter((id) => id !== listId);
  const selectedId = otherIds.find((id) => id === chosenId) ?? otherIds[0] ?? listId;
  return (
    <ModalForm
      title="Move all cards in this list..."
      color={color}
      onSubmit={() => {
        if (selectedId !== listId) {
          dispatch(listsActions.onMoveAllTasksInList(listId, selectedId));
        }
        onClose();
      }}
      onClose={onClose}
    >
      <PickerField
        label="List"
        items={useListPickerItems(otherIds, selectedId)}
        selectedValue={selectedId}
        onSelect={onChooseList}
      />
    </ModalForm>
  );
}
