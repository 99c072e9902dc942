import { useState } from "react";
import { useSpaceLists } from "@/components/kanban/pickers/useSpaceLists";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSelector } from "@/store/views";

interface DestinationChoice {
  readonly spaceId?: string | undefined;
  readonly listId?: string;
  /** Position among the visible cards of the list, starting at 1. */
  readonly position?: number;
}

/**
 * Manages the space, list and position to which the user wants to move a card. The initial values
 * are those of the card. They change if another user moves the card before the user has chosen.
 */
export function useCardDestination(taskId: string) {
  const [latestChoice, setChoice] = useState<DestinationChoice>({});
  const ownSpaceId = useSelector((state) =>
    tasksSelectors.selectProjectIdByTaskId(state, { taskId }),
  );
  const ownListId = useSelector((state) => listsSelectors.selectListIdByTaskId(state, { taskId }));

  const spaceId = latestChoice.spaceId ?? ownSpaceId ?? "";
  const { listIds, areLoaded } = useSpaceLists(spaceId);
  const isListGone = !!latestChoice.listId && !listIds.includes(latestChoice.listId);
  const choice = isListGone ? { spaceId: latestChoice.spaceId } : latestChoice;
  const listId = choice.listId ?? (choice.spaceId ? listIds[0] : ownListId);

  const cardIds = useSelector((state) =>
    listsSelectors.selectFilteredTaskIdsByListId(state, { listId: listId ?? "" }),
  );
  const ownPosition = cardIds.indexOf(taskId) + 1;
  const lastPosition = ownPosition ? cardIds.length : cardIds.length + 1;
  const isListChosen = !!(choice.spaceId ?? choice.listId);
  const firstPosition = isListChosen ? 1 : ownPosition || 1;
  const position = Math.min(choice.position ?? firstPosition, lastPosition);

  return {
    spaceId,
    listIds,
    listId,
    position,
    /** Whether the lists of the chosen space are loaded. The card can't be moved before that. */
    areListsLoaded: areLoaded,
    isChosen: isListChosen || choice.position !== undefined,
    onSelectSpace: (id: string) => setChoice({ spaceId: id }),
    onSelectList: (id: string) => setChoice({ spaceId: choice.spaceId, listId: id }),
    increment: () => setChoice({ ...choice, position: Math.min(position + 1, lastPosition) }),
    decrement: () => setChoice({ ...choice, position: Math.max(position - 1, 1) }),
  };
}
