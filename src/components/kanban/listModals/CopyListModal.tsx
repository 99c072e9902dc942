import { InputModal } from "@/components/common/overlay/InputModal";
import { listsActions } from "@/models/cards/lists/actions";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { useDispatch, useSelector } from "@/store/views";
import type { ListModalProps } from "./ListModalProps";
import { useDraftValue } from "./useDraftValue";

export function CopyListModal({ listId, isVisible, onClose }: ListModalProps) {
  const dispatch = useDispatch();
  const color = useSelector((state) => listsSelectors.selectListColor(state, { listId }));
  const [name, onChangeName] = useDraftValue(
    useSelector((state) => listsSelectors.selectListName(state, { listId })),
  );
  return (
    <InputModal
      isVisible={isVisible}
      isAtBottom={false}
      autoFocus={false}
      title="Copy list"
      color={color}
      storedText={name}
      onChangeText={onChangeName}
      onSubmit={(newName) => {
        dispatch(listsActions.onCopyList(listId, newName));
        onClose();
      }}
      onClose={onClose}
    />
  );
}
