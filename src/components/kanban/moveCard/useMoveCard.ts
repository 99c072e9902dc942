import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useListPickerItems } from "@/components/kanban/pickers/useListPickerItems";
import { useSpacePickerItems } from "@/components/kanban/pickers/useSpacePickerItems";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";
import { useCardDestination } from "./useCardDestination";

export interface MoveCardProps {
  readonly taskId: string;
  readonly onClose: () => void;
  /** Whether to open the chosen space after the user submits the form. */
  readonly shouldNavigateToSpaceAfterCardMoved?: boolean;
}

/** Provides the data and the functions for the modals that move a card, on iOS and on Android. */
export function useMoveCard({
  taskId,
  onClose,
  shouldNavigateToSpaceAfterCardMoved = false,
}: MoveCardProps) {
  const store = useStore();
  const dispatch = useDispatch();
  const { isChosen, spaceId, listIds, listId, ...destination } = useCardDestination(taskId);

  const move = () => {
    const state = store.getState();
    const sourceListId = listsSelectors.selectListIdByTaskId(state, { taskId }) ?? "";
    const sourceIndex = listsSelectors
      .selectTaskIdsInOrderByListId(state, { listId: sourceListId })
      .indexOf(taskId);
    dispatch(
      tasksActions.onMoveTaskInSections(
        taskId,
        sourceIndex,
        destination.position - 1,
        sourceListId,
        listId,
        spaceId,
      ),
    );
  };

  return {
    ...destination,
    color: useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId })),
    spaces: useSpacePickerItems(spaceId),
    lists: useListPickerItems(listIds, listId),
    spaceId,
    listId,
    onSubmit: () => {
      if (isChosen) move();
      onClose();
      if (shouldNavigateToSpaceAfterCardMoved) {
        NavigationService.navigate(Routes.PROJECT, { projectId: spaceId });
      }
    },
  };
}
