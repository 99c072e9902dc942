import { StyleSheet, View } from "react-native";
import { CardAttachments } from "@/components/card/attachments/CardAttachments";
import { CardChecklist } from "@/components/card/checklist/CardChecklist";
import { CardDescriptionSection } from "@/components/card/description/CardDescriptionSection";
import { CardAssignees } from "@/components/card/fields/CardAssignees";
import { CardBreadcrumbs } from "@/components/card/fields/CardBreadcrumbs";
import { CardDueDate } from "@/components/card/fields/CardDueDate";
import { CardNameEditor } from "@/components/card/fields/CardNameEditor";
import { CardProgressButtons } from "@/components/card/fields/CardProgressButtons";
import { TagIcon } from "@/components/card/icons";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { TagsList } from "@/components/kanban/card/TagsList";
import { i18n } from "@/i18n/i18nSetup";
import { KeyboardScrollView } from "@/platform/keyboard";
import { useSafeAreaInsets } from "@/platform/safeArea";

/**
 * Shows the fields of a card. The card's space, list and name stay visible while the rest scrolls.
 */
export function DetailsTab({ taskId }: { readonly taskId: string }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <CardBreadcrumbs taskId={taskId} />
      <CardNameEditor taskId={taskId} />
      <KeyboardScrollView
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <View style={styles.row}>
          <Text style={styles.label}>{i18n.t("Progress:")} </Text>
          <CardProgressButtons taskId={taskId} />
        </View>
        <View style={[styles.row, styles.peopleAndDate]}>
          <CardAssignees taskId={taskId} />
          <CardDueDate taskId={taskId} />
        </View>
        <View style={styles.row}>
          <TagIcon color={colors.cloudyBlueColor} style={styles.icon} />
          <TagsList objectId={taskId} />
        </View>
        <CardChecklist taskId={taskId} />
        <CardDescriptionSection taskId={taskId} />
        <CardAttachments taskId={taskId} />
      </KeyboardScrollView>
    </>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 4 * gridCellSize,
    paddingVertical: 2 * gridCellSize,
  },
  peopleAndDate: { justifyContent: "space-between", gap: 2 * gridCellSize },
  label: {
    color: colors.cloudyBlueColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  icon: { width: 5 * gridCellSize, height: 5 * gridCellSize },
});
