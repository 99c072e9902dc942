import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { getHitSlop } from "@/components/common/touchArea";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useDispatch, useSelector } from "@/store/views";

interface CardProgressButtonsProps {
  readonly taskId: string;
}

export function CardProgressButtons({ taskId }: CardProgressButtonsProps) {
  const dispatch = useDispatch();
  const color = useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId }));
  const progress = useSelector((state) =>
    tasksSelectors.selectTaskProgressEstimate(state, { taskId }),
  );
  return (
    <View accessibilityRole="radiogroup" style={styles.bar}>
      {progressSteps.map((step) => {
        const isFilled = progress >= step;
        return (
          <TouchableOpacity
            key={step}
            accessibilityRole="radio"
            aria-checked={progress === step}
            hitSlop={{ top: verticalHitSlop, bottom: verticalHitSlop }}
            onPress={() => dispatch(tasksActions.onChangeProgressEstimate(taskId, step, true))}
            style={[
              styles.button,
              isFilled && { backgroundColor: color ?? colors.wisteriaColor },
              step === 0 && styles.first,
              step === 100 && styles.last,
            ]}
          >
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              style={[styles.label, isFilled && styles.filledLabel]}
            >
              {step}%
            </Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const progressSteps = [0, 25, 50, 75, 100];
const { gridCellSize } = metrics;
const height = 7 * gridCellSize;
const verticalHitSlop = getHitSlop(height);

const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: "row", marginRight: -gridCellSize },
  button: {
    flex: 1,
    height,
    alignItems: "center",
    justifyContent: "center",
    marginHorizontal: gridCellSize,
    borderRadius: metrics.largeBorderRadius,
    backgroundColor: colors.whiteColor,
  },
  first: { borderTopLeftRadius: height, borderBottomLeftRadius: height },
  last: { borderTopRightRadius: height, borderBottomRightRadius: height },
  label: {
    color: colors.blueGreyColor,
    fontSize: metrics.normalFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  filledLabel: { color: colors.whiteTwoColor },
});
