import type { Ref } from "react";
import { FlatList, StyleSheet } from "react-native";
import { withDynamicItems } from "@/components/common/hooks/withDynamicItems";
import { metrics } from "@/components/common/tokens/metrics";
import { KanbanCard } from "@/components/kanban/card/KanbanCard";
import { listsSelectors } from "@/models/cards/lists/selectors";
import type { Ids } from "@/store/lists";
import { useSelector } from "@/store/views";

interface ListCardsProps {
  readonly listId: string;
  /** If set, only cards assigned to this user are shown. */
  readonly assigneeId: string | null;
  readonly ref: Ref<FlatList>;
}

export function ListCards({ listId, assigneeId, ref }: ListCardsProps) {
  const taskIds = useSelector((state) =>
    assigneeId
      ? listsSelectors.selectConversationFilteredTaskIdsByListId(state, {
          listId,
          userId: assigneeId,
        })
      : listsSelectors.selectFilteredTaskIdsByListId(state, { listId }),
  );
  return <CardFlatList ref={ref} listId={listId} taskIds={taskIds} />;
}

interface CardFlatListProps {
  readonly listId: string;
  readonly taskIds: Ids;
  readonly ref: Ref<FlatList>;
}

const CardFlatList = withDynamicItems({
  itemIdsKey: "taskIds",
  containerKey: "listId",
  stepSize: 5,
})(({ taskIds, ref }: CardFlatListProps) => (
  <FlatList
    ref={ref}
    data={taskIds}
    keyExtractor={(taskId) => taskId}
    renderItem={({ item }) => <KanbanCard taskId={item} />}
    nestedScrollEnabled
    initialNumToRender={1}
    maxToRenderPerBatch={2}
    updateCellsBatchingPeriod={16}
    windowSize={3}
    style={styles.list}
    contentContainerStyle={styles.cards}
  />
));

const styles = StyleSheet.create({
  /** Make the list only as high as its cards. The cards scroll if the column is too small. */
  list: { flexGrow: 0 },
  cards: { paddingHorizontal: 2 * metrics.gridCellSize },
});
