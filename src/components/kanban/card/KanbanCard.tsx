import { memo, useContext, useEffect } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { selectIsCardBeingCreated } from "@/components/card/opening/cardScreenState";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { MoveCardModalContext } from "@/components/kanban/MoveCardModalContext";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";
import { TagsList } from "./TagsList";
import { TaskAssignees } from "./TaskAssignees";
import { TaskDueDate } from "./TaskDueDate";
import { TaskEstimate } from "./TaskEstimate";
import { TaskName } from "./TaskName";
import { TaskProgress } from "./TaskProgress";

/** Card on a board. A press opens the card. A long press lets the user move it. */
export const KanbanCard = memo(function KanbanCard({ taskId }: { readonly taskId: string }) {
  const { taskColor, projectId } = useKanbanCard(taskId);
  const { onOpenMoveCardModal } = useContext(MoveCardModalContext);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => NavigationService.navigate(Routes.CARD_DETAILS, { taskId, projectId })}
      onLongPress={() => onOpenMoveCardModal(taskId)}
      style={styles.tile}
    >
      <View style={[styles.colorLine, !!taskColor && { backgroundColor: taskColor }]} />
      <TaskName taskId={taskId} style={styles.name} />
      <View style={styles.row}>
        <View style={styles.cell}>
          <TaskAssignees taskId={taskId} />
        </View>
        <View style={[styles.cell, styles.dueDate]}>
          <TaskDueDate taskId={taskId} style={styles.value} />
        </View>
        <TaskEstimate taskId={taskId} style={styles.value} />
        <TaskProgress taskId={taskId} style={styles.value} />
      </View>
      <TagsList objectId={taskId} />
    </TouchableOpacity>
  );
});

function useKanbanCard(taskId: string) {
  const store = useStore();
  const dispatch = useDispatch();
  // Fetch a card that has no name in the store. If another user moves a card here from a board that
  // was never loaded, the feed sends only the card's new position.
  const isNameless = useSelector((state) => !tasksSelectors.selectTaskName(state, { taskId }));
  useEffect(() => {
    if (isNameless && !selectIsCardBeingCreated(store.getState(), taskId)) {
      dispatch(tasksActions.onFetchTaskDetails(taskId));
    }
  }, [taskId, isNameless, store, dispatch]);
  return {
    taskColor: useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId })),
    projectId: useSelector((state) => tasksSelectors.selectProjectIdByTaskId(state, { taskId })),
  };
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  tile: {
    minHeight: 10 * gridCellSize,
    marginVertical: gridCellSize,
    paddingBottom: gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteTwoColor,
    boxShadow: `0 1px 2px ${colors.black20Color}`,
    overflow: "hidden",
  },
  colorLine: { height: 3 },
  name: {
    margin: 2 * gridCellSize,
    color: colors.darkTwoColor,
    fontSize: metrics.mediumFontSize,
  },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: gridCellSize,
    paddingHorizontal: 2 * gridCellSize,
  },
  cell: { flex: 1 },
  dueDate: { alignItems: "center" },
  value: { color: colors.blueGreyColor, fontSize: metrics.normalFontSize },
});
