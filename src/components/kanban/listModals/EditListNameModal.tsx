import { InputModal } from "@/components/common/overlay/InputModal";
import { listsActions } from "@/models/cards/lists/actions";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { useDispatch, useSelector } from "@/store/views";
import type { ListModalProps } from "./ListModalProps";
import { useDraftValue } from "./useDraftValue";

export function EditListNameModal({ listId, isVisible, onClose }: ListModalProps) {
  const dispatch = useDispatch();
  const color = useSelector((state) => listsSelectors.selectListColor(state, { listId }));
  const storedName = useSelector((state) => listsSelectors.selectListName(state, { listId }));
  // Keep the new name here. It reaches the store only after the service has accepted it.
  const [name, onChangeName] = useDraftValue(storedName);
  return (
    <InputModal
      isVisible={isVisible}
      title="List name: "
      color={color}
      storedText={name}
      onChangeText={onChangeName}
      onSubmit={(newName, isTyped) => {
        if (isTyped || newName !== storedName) {
          dispatch(listsActions.onUpdateList(listId, { name: newName }));
        }
        onClose();
      }}
      onCancel={() => {
        onChangeName(storedName);
        onClose();
      }}
      onClose={onClose}
    />
  );
}
