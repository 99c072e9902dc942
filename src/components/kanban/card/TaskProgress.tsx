import { StyleSheet, View, type StyleProp, type TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSelector } from "@/store/views";

interface TaskProgressProps {
  readonly taskId: string;
  readonly style?: StyleProp<TextStyle>;
  /** Whether to show 0% for a card without progress. */
  readonly alwaysVisible?: boolean;
}

export function TaskProgress({ taskId, style, alwaysVisible = false }: TaskProgressProps) {
  const progress = useSelector((state) =>
    tasksSelectors.selectTaskProgressEstimate(state, { taskId }),
  );
  if (progress <= 0 && !alwaysVisible) return null;
  return (
    <View style={styles.circle}>
      <Text allowFontScaling={false} style={[styles.number, style]}>
        {progress}%
      </Text>
    </View>
  );
}

const size = 36;

const styles = StyleSheet.create({
  circle: {
    width: size,
    height: size,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size / 2,
    backgroundColor: colors.whiteColor,
  },
  /** Reduce the letter spacing, so that "100%" fits into the circle. */
  number: { letterSpacing: -0.5 },
});
