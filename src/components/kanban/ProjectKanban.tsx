import { useMemo, useRef, useState } from "react";
import { FlatList, StyleSheet, useWindowDimensions, View } from "react-native";
import { useChangeEffect } from "@/components/common/hooks/useChangeEffect";
import { withDynamicItems } from "@/components/common/hooks/withDynamicItems";
import { ColoredLoader } from "@/components/common/indicators/ColoredLoader";
import { metrics } from "@/components/common/tokens/metrics";
import { isIOS } from "@/platform/platformInfo";
import { useSafeAreaInsets } from "@/platform/safeArea";
import type { Ids } from "@/store/lists";
import { AddListTile } from "./AddListTile";
import { KanbanList } from "./list/KanbanList";
import { AddCardModal, type NewCardTarget } from "./listModals/AddCardModal";
import { PlatformMoveCardModal } from "./moveCard/PlatformMoveCardModal";
import { MoveCardModalContext } from "./MoveCardModalContext";
import { useKanbanBoard } from "./useKanbanBoard";

/** Board of a space. In a direct chat, it shows only cards that are assigned to the other user. */
export function ProjectKanban({ objectId }: { readonly objectId: string }) {
  const { isLoading, ...board } = useKanbanBoard(objectId);
  const [taskToMoveId, setTaskToMoveId] = useState<string | null>(null);
  const moveCardModalController = useMemo(() => ({ onOpenMoveCardModal: setTaskToMoveId }), []);
  // Render the modal for a new card here, and not in the card's list. If another user archives or
  // moves the list, the list may unmount, and the typed text would be lost.
  const [newCardTarget, setNewCardTarget] = useState<NewCardTarget | null>(null);
  if (isLoading) return <ColoredLoader objectId={objectId} containerStyles={styles.loader} />;
  return (
    <MoveCardModalContext value={moveCardModalController}>
      <BoardLists {...board} onAddCard={setNewCardTarget} />
      <PlatformMoveCardModal taskId={taskToMoveId} onClose={() => setTaskToMoveId(null)} />
      {newCardTarget && (
        <AddCardModal
          {...newCardTarget}
          isVisible
          createAtTheBeginning
          onClose={() => setNewCardTarget(null)}
          {...(board.conversationUserId && { usersToAssign: [board.conversationUserId] })}
        />
      )}
    </MoveCardModalContext>
  );
}

interface BoardListsProps {
  readonly projectId: string;
  readonly listIds: Ids;
  readonly isDirectChat: boolean;
  readonly conversationUserId: string | null;
  readonly onAddCard: (place: NewCardTarget) => void;
}

/** Lists of a board. Each list has its own page, which is as wide as the screen. */
const BoardLists = withDynamicItems({
  itemIdsKey: "listIds",
  containerKey: "projectId",
  stepSize: 2,
})<BoardListsProps>(({ projectId, listIds, isDirectChat, conversationUserId, onAddCard }) => {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Set the height of each page. In a browser, pages would otherwise be as high as their content.
  const [height, setHeight] = useState(0);
  const paddingBottom = Math.max(bottom, 8 * gridCellSize);
  const row = useRef<FlatList>(null);
  const isAdding = useRef(false);
  useChangeEffect(listIds, () => {
    // Scroll to the new list. Browsers would otherwise keep showing the "Add a list..." button.
    if (isAdding.current) row.current?.scrollToIndex({ index: listIds.length - 1 });
    isAdding.current = false;
  });
  const visiblePage = useRef({ page: 0, width });
  const scrollToSamePage = () => {
    if (visiblePage.current.width === width) return;
    visiblePage.current.width = width;
    row.current?.scrollToOffset({ offset: visiblePage.current.page * width, animated: false });
  };
  const pageStyle = [styles.page, { width, height, paddingBottom }];
  return (
    <FlatList
      ref={row}
      // In a browser, the height is 0 while another screen covers the board. Ignore that height.
      onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setHeight(layout.height)}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // Ignore this event while a foldable device is being unfolded. The row of lists gets wider
        // before its pages do, and so it scrolls back from the last page.
        const isWider = layoutMeasurement.width > width + 1;
        if (visiblePage.current.width === width && !isWider) {
          visiblePage.current.page = Math.round(contentOffset.x / width);
        }
      }}
      // When a tablet is rotated, the pages get another width, but the scroll offset stays the
      // same. Scroll to the same page again, or the board would stop between two lists.
      onContentSizeChange={scrollToSamePage}
      horizontal
      pagingEnabled
      nestedScrollEnabled
      keyboardShouldPersistTaps="always"
      data={listIds}
      keyExtractor={(listId) => listId}
      getItemLayout={(_listIds, index) => ({ length: width, offset: index * width, index })}
      renderItem={({ item }) => (
        <View style={pageStyle}>
          <KanbanList listId={item} conversationUserId={conversationUserId} onAddCard={onAddCard} />
        </View>
      )}
      ListFooterComponent={
        isDirectChat ? null : (
          <View style={pageStyle}>
            <AddListTile projectId={projectId} onAdd={() => (isAdding.current = true)} />
          </View>
        )
      }
      initialNumToRender={1}
      maxToRenderPerBatch={1}
      windowSize={3}
    />
  );
});

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  loader: { flex: 1, justifyContent: "center" },
  page: {
    paddingTop: (isIOS ? 2 : 4) * gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
  },
});
