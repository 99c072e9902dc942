import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSelector } from "@/store/views";

interface TaskNameProps {
  readonly taskId: string;
  readonly style?: StyleProp<TextStyle>;
  /** Maximum number of lines. By default, the whole name is shown. */
  readonly numberOfLines?: number;
}

export function TaskName({ taskId, ...text }: TaskNameProps) {
  const name = useSelector((state) => tasksSelectors.selectTaskName(state, { taskId }));
  return <Text {...text}>{name}</Text>;
}
