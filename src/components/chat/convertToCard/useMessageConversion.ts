import { useEffect, useState } from "react";
import { NavigationService } from "@/client/serviceContainer";
import { useTypedText } from "@/components/common/form/useTypedText";
import { useSpacePickerItems } from "@/components/kanban/pickers/useSpacePickerItems";
import { i18n } from "@/i18n/i18nSetup";
import { listsDomainSelectors } from "@/models/cards/lists/domainSelectors";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { messagesActions } from "@/models/chat/messages/actions";
import { chatSelectors } from "@/models/chat/messages/chatSelectors";
import { selectProjectOfChat } from "@/models/chat/messages/containers";
import { viewDataActions } from "@/models/loading/actions";
import { sortedSpacesSelectors } from "@/models/spaces/finding/sortedSpacesSelectors";
import type { RootState } from "@/store/rootState";
import { useDispatch, useSelector } from "@/store/views";

export interface ConversionProps {
  readonly messageId?: string;
  /** ID of the space, conversation or card whose chat contains the message. */
  readonly projectId?: string;
}

/** Manages the form for the new card. It starts with the space and the text of the message. */
export function useMessageConversion({ messageId = "", projectId = "" }: ConversionProps) {
  const dispatch = useDispatch();
  const firstSpaceId = useSelector((state) => selectInitialSpaceId(state, projectId));
  const [chosenSpaceId, setChosenSpaceId] = useState<string>();
  const spaceId = chosenSpaceId ?? firstSpaceId;
  useEffect(() => {
    if (spaceId) dispatch(viewDataActions.onFetchProjectListsData(spaceId));
  }, [spaceId, dispatch]);

  const [offeredListId, setOfferedListId] = useState<string>();
  const listNames = useSelector(listsDomainSelectors.selectListNames);
  const listIds = useSelector((state) =>
    listsSelectors.selectProjectNotArchivedListIdsInOrder(state, { projectId: spaceId ?? "" }),
  );
  const listId = listIds.find((id) => id === offeredListId) ?? listIds[0];
  // Keep this list selected, even if another user moves it or adds a list before it.
  if (listId !== offeredListId) setOfferedListId(listId);

  const cardName = useTypedText({
    objectId: messageId,
    storedText: useSelector((state) => chatSelectors.selectParsedMessageText(state, { messageId })),
  });

  return {
    spaces: useSpacePickerItems(spaceId ?? ""),
    spaceId,
    onSelectSpace: (id: string) => {
      setChosenSpaceId(id);
      setOfferedListId(undefined);
    },
    lists: listIds.map((id) => ({ value: id, label: listNames.get(id) || i18n.t("New list") })),
    listId,
    onSelectList: setOfferedListId,
    cardNameInput: cardName.inputProps,
    onConvert: () => {
      dispatch(
        messagesActions.onConvertConversationMessageToTask({
          messageId,
          spaceId,
          listId,
          cardName: cardName.readText(),
        }),
      );
      NavigationService.pop();
    },
    onCancel: () => NavigationService.pop(),
  };
}

/** Returns the space of the message or, if the user can't choose it, the first available space. */
function selectInitialSpaceId(state: RootState, containerId: string): string | undefined {
  const spaceIds = sortedSpacesSelectors.selectSortedAvailableVisibleSpacesIds(state);
  const { containerId: ownSpaceId } = selectProjectOfChat(state, containerId);
  return spaceIds.find((id) => id === ownSpaceId) ?? spaceIds[0];
}
