import { StyleSheet, View } from "react-native";
import { Button } from "@/components/common/Button";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { useSafeAreaInsets } from "@/platform/safeArea";

interface DescriptionEditorButtonsProps {
  readonly onSaveDescription: () => void;
  readonly onCancelEditingDescription: () => void;
}

export function DescriptionEditorButtons({
  onSaveDescription,
  onCancelEditingDescription,
}: DescriptionEditorButtonsProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.row, { paddingBottom: Math.max(verticalPadding, bottom) }]}>
      <TextButton
        text={i18n.t("Cancel")}
        style={styles.cancel}
        onPress={onCancelEditingDescription}
      />
      <Button text={i18n.t("Save description")} style={styles.save} onPress={onSaveDescription} />
    </View>
  );
}

const { gridCellSize } = metrics;
const verticalPadding = 3 * gridCellSize;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 4 * gridCellSize,
    paddingTop: verticalPadding,
    paddingHorizontal: 6 * gridCellSize,
  },
  cancel: {
    color: colors.cloudyBlueColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  save: { flexShrink: 1 },
});
