import { memo, useRef, useState } from "react";
import { StyleSheet, View, type FlatList } from "react-native";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { AddButton } from "@/components/kanban/AddButton";
import type { NewCardTarget } from "@/components/kanban/listModals/AddCardModal";
import { CopyListModal } from "@/components/kanban/listModals/CopyListModal";
import { EditListNameModal } from "@/components/kanban/listModals/EditListNameModal";
import { MoveAllCardsModal } from "@/components/kanban/listModals/MoveAllCardsModal";
import { MoveListModal } from "@/components/kanban/listModals/MoveListModal";
import { ListOption } from "@/components/kanban/options/ListOption";
import { listsActions } from "@/models/cards/lists/actions";
import { useDispatch } from "@/store/views";
import { ListCards } from "./ListCards";
import { ListHeader } from "./ListHeader";

interface KanbanListProps {
  readonly listId: string;
  /** On the board of a direct chat, ID of the other user. Only that user's cards are shown. */
  readonly conversationUserId: string | null;
  readonly onAddCard: (place: NewCardTarget) => void;
}

const EDIT_LIST_NAME = "Edit list name";

export const KanbanList = memo(function KanbanList({
  listId,
  conversationUserId,
  onAddCard,
}: KanbanListProps) {
  const dispatch = useDispatch();
  const [modalOpen, onOpenModal] = useState<ListOption | typeof EDIT_LIST_NAME | null>(null);
  const getModalProps = (modal: typeof modalOpen) => ({
    listId,
    isVisible: modalOpen === modal,
    onClose: () => onOpenModal(null),
  });
  const cards = useRef<FlatList>(null);
  const addCard = () =>
    onAddCard({
      listId,
      onAdd: () => cards.current?.scrollToOffset({ offset: 0, animated: false }),
    });
  const onSelectOption = (option: ListOption) => {
    if (option === ListOption.ADD_CARD) addCard();
    else if (option === ListOption.ARCHIVE_LIST) {
      dispatch(listsActions.onUpdateList(listId, { isArchived: true }));
    } else onOpenModal(option);
  };
  return (
    <View style={styles.column}>
      <ListHeader
        listId={listId}
        onPressName={() => onOpenModal(EDIT_LIST_NAME)}
        onSelectOption={onSelectOption}
      />
      <ListCards ref={cards} listId={listId} assigneeId={conversationUserId} />
      <AddButton text="Add card" onPress={addCard} />

      <MoveListModal {...getModalProps(ListOption.MOVE_LIST)} />
      <CopyListModal {...getModalProps(ListOption.COPY_LIST)} />
      <MoveAllCardsModal {...getModalProps(ListOption.MOVE_ALL_CARDS)} />
      <EditListNameModal {...getModalProps(EDIT_LIST_NAME)} />
    </View>
  );
});

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  column: {
    maxHeight: "100%",
    marginHorizontal: 2 * gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteColor,
  },
});
