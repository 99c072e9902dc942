import { useState } from "react";
import { StyleSheet, TouchableOpacity } from "react-native";
import { CalendarIcon } from "@/components/card/icons";
import { DatePicker } from "@/components/common/DatePicker";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { TaskDueDate } from "@/components/kanban/card/TaskDueDate";
import { timestampToDateFormat } from "@/i18n/dateUtils";
import { i18n } from "@/i18n/i18nSetup";
import { tasksActions } from "@/models/cards/tasks/actions";
import { computeDueTime } from "@/models/cards/tasks/dueTime";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector } from "@/store/views";

interface CardDueDateProps {
  readonly taskId: string;
}

/** Shows the due date of a card. A press lets the user choose another date. */
export function CardDueDate({ taskId }: CardDueDateProps) {
  const dispatch = useDispatch();
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const dueDate = useSelector((state) => tasksSelectors.selectTaskDueDate(state, { taskId }));
  const startDate = useSelector((state) => tasksSelectors.selectTaskStartDate(state, { taskId }));
  const color = useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId }));
  const label = i18n.t("Due date");
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={dueDate ? `${label}: ${timestampToDateFormat(dueDate)}` : label}
        onPress={() => setIsPickerOpen(true)}
        style={styles.row}
      >
        <CalendarIcon color={color ?? colors.wisteriaColor} style={styles.icon} />
        <TaskDueDate taskId={taskId} style={styles.date} />
      </TouchableOpacity>
      <DatePicker
        isOpen={isPickerOpen}
        date={dueDate ? new Date(dueDate) : null}
        onChangeDate={(day) =>
          dispatch(tasksActions.onChangeDueDate(taskId, computeDueTime(day, startDate)))
        }
        onClose={() => setIsPickerOpen(false)}
      />
    </>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    minWidth: minTouchHeight,
    minHeight: minTouchHeight,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 2 * gridCellSize,
  },
  icon: { width: 6 * gridCellSize, height: 6 * gridCellSize },
  date: { color: colors.cloudyBlueColor, fontSize: metrics.mediumFontSize },
});
