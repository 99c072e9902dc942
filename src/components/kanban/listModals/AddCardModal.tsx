import { Map as Table } from "immutable";
import { InputModal } from "@/components/common/overlay/InputModal";
import { ListName } from "@/components/kanban/list/ListName";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { TaskPeopleRole } from "@/models/cards/tasks/taskEnums";
import { generateUuid } from "@/store/ids";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector } from "@/store/views";
import type { ListModalProps } from "./ListModalProps";

interface AddCardModalProps extends ListModalProps {
  /** Whether to add the card at the top of the list. Otherwise, it is added at the bottom. */
  readonly createAtTheBeginning: boolean;
  readonly usersToAssign?: Ids;
  /** Called before the new card appears in the list. */
  readonly onAdd: () => void;
}

export type NewCardTarget = Pick<AddCardModalProps, "listId" | "onAdd">;

const noUserIds: Ids = [];

export function AddCardModal({
  listId: chosenId,
  isVisible,
  createAtTheBeginning,
  usersToAssign = noUserIds,
  onAdd,
  onClose,
}: AddCardModalProps) {
  const dispatch = useDispatch();
  const listId = useSelector((state) => selectActiveListId(state, chosenId));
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

/**
 * Returns the ID of the list. If another user has archived the list, returns the ID of the next
 * list on the board instead, or of the last list if there is no next one.
 */
function selectActiveListId(state: RootState, listId: string): string {
  if (!listsSelectors.selectListIsArchived(state, { listId })) return listId;
  const space = { projectId: listsSelectors.selectProjectIdByListId(state, { listId }) ?? "" };
  const allIds = listsSelectors.selectProjectListIdsInOrder(state, space);
  const openIds = listsSelectors.selectProjectNotArchivedListIdsInOrder(state, space);
  const next = allIds.slice(allIds.indexOf(listId)).find((id) => openIds.includes(id));
  return next ?? openIds.at(-1) ?? listId;
}
