import { useState } from "react";
import { StyleSheet, TouchableOpacity } from "react-native";
import { ChevronRightIcon } from "@/components/common/icons/icons";
import { SpaceName } from "@/components/common/spaces/SpaceName";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { ListName } from "@/components/kanban/list/ListName";
import { PlatformMoveCardModal } from "@/components/kanban/moveCard/PlatformMoveCardModal";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSelector } from "@/store/views";

interface CardBreadcrumbsProps {
  readonly taskId: string;
}

/** Shows the space and the list of a card. A press lets the user move the card. */
export function CardBreadcrumbs({ taskId }: CardBreadcrumbsProps) {
  const [isMoveCardModalOpened, setIsMoveCardModalOpened] = useState(false);
  const projectId = useSelector((state) =>
    tasksSelectors.selectProjectIdByTaskId(state, { taskId }),
  );
  const listId = useSelector((state) => listsSelectors.selectListIdByTaskId(state, { taskId }));
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => setIsMoveCardModalOpened(true)}
        style={styles.row}
      >
        <SpaceName spaceId={projectId ?? ""} style={styles.name} />
        <ChevronRightIcon color={colors.cloudyBlueColor} style={styles.chevron} />
        <ListName listId={listId ?? ""} numberOfLines={1} style={[styles.name, styles.listName]} />
      </TouchableOpacity>
      <PlatformMoveCardModal
        taskId={isMoveCardModalOpened ? taskId : null}
        onClose={() => setIsMoveCardModalOpened(false)}
      />
    </>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    minHeight: minTouchHeight,
    flexDirection: "row",
    alignItems: "center",
    marginHorizontal: 2 * gridCellSize,
  },
  name: {
    flexShrink: 1,
    padding: gridCellSize,
    marginHorizontal: gridCellSize,
    color: colors.cloudyBlueColor,
    fontSize: metrics.normalFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  // Don't let a short list name shrink to its first letter next to a long space name.
  listName: { flexShrink: 0, maxWidth: "60%" },
  chevron: { flexShrink: 0, width: 2 * gridCellSize, height: 2 * gridCellSize },
});
