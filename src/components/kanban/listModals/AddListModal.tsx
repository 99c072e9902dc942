import { InputModal } from "@/components/common/overlay/InputModal";
import { SpaceName } from "@/components/common/spaces/SpaceName";
import { listsActions } from "@/models/cards/lists/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useDispatch, useSelector } from "@/store/views";

interface AddListModalProps {
  readonly projectId: string;
  readonly isVisible: boolean;
  readonly onAdd: () => void;
  readonly onClose: () => void;
}

export function AddListModal({ projectId, isVisible, onAdd, onClose }: AddListModalProps) {
  const dispatch = useDispatch();
  const color = useSelector((state) => projectsSelectors.selectProjectColor(state, { projectId }));
  return (
    <InputModal
      isVisible={isVisible}
      title={
        <>
          Add list to <SpaceName spaceId={projectId} />
        </>
      }
      color={color}
      onSubmit={(name) => {
        onAdd();
        dispatch(listsActions.onCreateList({ projectId, name, createAtTheBottom: true }));
        onClose();
      }}
      onClose={onClose}
    />
  );
}
