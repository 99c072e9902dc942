import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { timestampToDateFormat } from "@/i18n/dateUtils";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSelector } from "@/store/views";

interface TaskDueDateProps {
  readonly taskId: string;
  readonly style?: StyleProp<TextStyle>;
  /**
   * Whether to render an empty text if the card has no due date, so that the layout stays the same.
   */
  readonly alwaysVisible?: boolean;
}

/** Shows the day and the month on which a card is due. */
export function TaskDueDate({ taskId, style, alwaysVisible = false }: TaskDueDateProps) {
  const dueDate = useSelector((state) => tasksSelectors.selectTaskDueDate(state, { taskId }));
  if (!dueDate && !alwaysVisible) return null;
  return <Text style={style}>{dueDate ? timestampToDateFormat(dueDate) : ""}</Text>;
}
