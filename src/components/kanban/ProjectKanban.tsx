import { useMemo, useRef, useState } from "react";
import { FlatList, StyleSheet, useWindowDimensions, View } from "react-native";
import { useChange } from "@/components/common/hooks/useChange";
import { withDynamicItems } from "@/components/common/hooks/withDynamicItems";
import { ColoredLoader } from "@/components/common/indicators/ColoredLoader";
import { metrics } from "@/components/common/tokens/metrics";
import { isIPhone } from "@/platform/platformInfo";
import { useSafeAreaInsets } from "@/platform/safeArea";
import type { Ids } from "@/store/lists";
import { AddListTile } from "./AddListTile";
import { KanbanList } from "./list/KanbanList";
import { AddCardModal, type NewCardPlace } from "./listModals/AddCardModal";
import { MoveCardOverlay } from "./moveCard/MoveCardOverlay";
import { MoveCardModalContext } from "./MoveCardModalContext";
import { useBoard } from "./useBoard";

/** The board of a space: its lists side by side. That of a direct chat shows the partner's cards. */
export function ProjectKanban({ objectId }: { readonly objectId: string }) {
  const { isLoading, ...board } = useBoard(objectId);
  const [taskToMoveId, setTaskToMoveId] = useState<string | null>(null);
  const cardMover = useMemo(() => ({ onOpenMoveCardModal: setTaskToMoveId }), []);
  // The form does not stand in the column: that goes once others archive its list, or move it far away.
  const [newCardPlace, setNewCardPlace] = useState<NewCardPlace | null>(null);
  if (isLoading) return <ColoredLoader objectId={objectId} containerStyles={styles.loader} />;
  return (
    <MoveCardModalContext value={cardMover}>
      <Columns {...board} onAddCard={setNewCardPlace} />
      <MoveCardOverlay taskId={taskToMoveId} onClose={() => setTaskToMoveId(null)} />
      {newCardPlace && (
        <AddCardModal
          {...newCardPlace}
          isVisible
          createAtTheBeginning
          onClose={() => setNewCardPlace(null)}
          {...(board.conversationUserId && { usersToAssign: [board.conversationUserId] })}
        />
      )}
    </MoveCardModalContext>
  );
}

interface ColumnsProps {
  readonly projectId: string;
  readonly listIds: Ids;
  readonly isDirectChat: boolean;
  readonly conversationUserId: string | null;
  readonly onAddCard: (place: NewCardPlace) => void;
}

/** Each on a page as wide as the screen. */
const Columns = withDynamicItems({
  itemIdsKey: "listIds",
  containerKey: "projectId",
  stepSize: 2,
})<ColumnsProps>(({ projectId, listIds, isDirectChat, conversationUserId, hasMore, onAddCard }) => {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // In a browser, a cell is as high as its content.
  const [height, setHeight] = useState(0);
  const paddingBottom = Math.max(bottom, 8 * gridCellSize);
  const row = useRef<FlatList>(null);
  const isAdding = useRef(false);
  useChange(listIds, () => {
    // A browser keeps to the tile, behind the new list.
    if (isAdding.current) row.current?.scrollToIndex({ index: listIds.length - 1 });
    isAdding.current = false;
  });
  const inSight = useRef({ page: 0, width });
  const keepPage = () => {
    if (inSight.current.width === width) return;
    inSight.current.width = width;
    row.current?.scrollToOffset({ offset: inSight.current.page * width, animated: false });
  };
  const pageStyle = [styles.page, { width, height, paddingBottom }];
  return (
    <FlatList
      ref={row}
      // Beneath another screen, a browser gives it no height.
      onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setHeight(layout.height)}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // An unfolded phone first widens the row alone, which moves it back from its last page.
        const isWider = layoutMeasurement.width > width + 1;
        if (inSight.current.width === width && !isWider) {
          inSight.current.page = Math.round(contentOffset.x / width);
        }
      }}
      // A tablet that is turned stays as far from the first page as it was, and so between two others.
      onContentSizeChange={keepPage}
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
          // Lists come in before the tile: in sight, a browser would keep to it. Its form stays open.
          <View style={[pageStyle, hasMore && styles.hidden]}>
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
  hidden: { display: "none" },
  page: {
    paddingTop: (isIPhone ? 2 : 4) * gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
  },
});
