import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ColoredLoader } from "@/components/common/indicators/ColoredLoader";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { tasksActions } from "@/models/cards/tasks/actions";
import { useDispatch, useSelector } from "@/store/views";
import { selectCardDetailsState } from "./cardScreenState";

interface CardDetailsBoundaryProps {
  readonly taskId: string;
  readonly children: ReactNode;
}

/**
 * Shows a loader until the description and the checklist of a card are loaded. Without this, the
 * user could overwrite a description that only seems to be empty.
 */
export function CardDetailsBoundary({ taskId, children }: CardDetailsBoundaryProps) {
  const dispatch = useDispatch();
  const opening = useSelector((state) => selectCardDetailsState(state, taskId));
  if (opening === "open") return children;
  if (opening !== "failed") return <ColoredLoader objectId={taskId} size="small" />;
  return (
    <View style={styles.failure}>
      <Text style={styles.text}>{i18n.t("We can't load this part of the card.")}</Text>
      <TextButton
        text={i18n.t("Retry")}
        style={styles.retry}
        onPress={() => dispatch(tasksActions.onFetchTaskDetails(taskId))}
      />
    </View>
  );
}

const { gridCellSize, mediumFontSize } = metrics;

const styles = StyleSheet.create({
  failure: { flexDirection: "row", alignItems: "center", gap: 2 * gridCellSize },
  text: { flexShrink: 1, color: colors.blueGreyColor },
  retry: { color: colors.wisteriaColor, fontSize: mediumFontSize },
});
