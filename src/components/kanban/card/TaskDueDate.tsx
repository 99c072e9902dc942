import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { timestampToDateFormat } from "@/i18n/dateUtils";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSelector } from "@/store/views";

interface TaskDueDateProps {
  readonly taskId: string;
  readonly style?: StyleProp<TextStyle>;
  /** Keeps the place of a date that is not set. */
  readonly alwaysVisible?: boolean;
}

/** Day and month. */
export function TaskDueDate({ taskId, style, alwaysVisible = false }: TaskDueDateProps) {
  const dueDate = useSelector((state) => tasksSelectors.selectTaskDueDate(state, { taskId }));
  if (!dueDate && !alwaysVisible) return null;
  return <Text style={style}>{dueDate ? timestampToDateFormat(dueDate) : ""}</Text>;
}
