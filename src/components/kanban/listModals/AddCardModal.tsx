import { Map as Table } from "immutable";
import { InputModal } from "@/components/common/overlay/InputModal";
import { ListName } from "@/components/kanban/list/ListName";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { TaskPeopleRole } from "@/models/cards/tasks/taskEnums";
import { generateUuid } from "@/store/ids";
import type { Ids } from "@/store/lists";
import { useDispatch, useSelector } from "@/store/views";
import type { ListModalProps } from "./ListModalProps";

interface AddCardModalProps extends ListModalProps {
  /** Else the card goes below all others. */
  readonly createAtTheBeginning: boolean;
  readonly usersToAssign?: Ids;
  /** Called before the new card shows. */
  readonly onAdd: () => void;
}

const nobody: Ids = [];

export function AddCardModal({
  listId,
  isVisible,
  createAtTheBeginning,
  usersToAssign = nobody,
  onAdd,
  onClose,
}: AddCardModalProps) {
  const dispatch = useDispatch();
  const color = useSelector((state) => listsSelectors.selectListColor(state, { listId }));
  const projectId = useSelector((state) =>
    listsSelectors.selectProjectIdByListId(state, { listId }),
  );
  const addCard = (name: string) =>
    dispatch(
      tasksActions.onTaskCreate(
        { id: generateUuid("task"), projectId: projectId ?? "", name },
        null,
        false,
        !createAtTheBeginning,
        createAtTheBeginning,
        listId,
        Table(usersToAssign.map((userId) => [userId, TaskPeopleRole.ASSIGNEE])),
        usersToAssign,
      ),
    );
  return (
    <InputModal
      isVisible={isVisible}
      title={
        <>
          Add card to <ListName listId={listId} />
        </>
      }
      color={color}
      isMultiline
      onSubmit={(name) => {
        onAdd();
        addCard(name);
        onClose();
      }}
      onClose={onClose}
    />
  );
}
