import type { StyleProp, TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import {
  ExtensionNamespace,
  FieldType,
  TargetType,
} from "@/models/workspaces/extensions/extensionEnums";
import { extensionsSelectors } from "@/models/workspaces/extensions/selectors";
import { number } from "@/store/records";
import { useSelector } from "@/store/views";

interface TaskEstimateProps {
  readonly taskId: string;
  readonly style?: StyleProp<TextStyle>;
  /** Whether to show 0 if the card has no estimate. */
  readonly alwaysVisible?: boolean;
}

/** Shows the estimated effort of a card. Each team chooses its own unit. */
export function TaskEstimate({ taskId, style, alwaysVisible = false }: TaskEstimateProps) {
  const estimate = useSelector((state) =>
    extensionsSelectors.selectCustomFieldValue(state, {
      extensionNamespace: ExtensionNamespace.AGILE,
      targetType: TargetType.TASK,
      targetId: taskId,
      fieldType: FieldType.ESTIMATED_EFFORT,
    }),
  );
  const effort = number(estimate) ?? 0;
  return (effort > 0 || alwaysVisible) && <Text style={style}>{effort}</Text>;
}
