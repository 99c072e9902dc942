import { StyleSheet, TouchableOpacity } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { CardSection } from "@/components/card/CardSection";
import { DescriptionIcon } from "@/components/card/icons";
import { CardDetailsBoundary } from "@/components/card/opening/CardDetailsBoundary";
import { MarkdownMessage } from "@/components/chat/text/MarkdownMessage";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSelector } from "@/store/views";

interface CardDescriptionSectionProps {
  readonly taskId: string;
}

/** Shows the description of a card. A press opens the editor. */
export function CardDescriptionSection({ taskId }: CardDescriptionSectionProps) {
  const description = useSelector((state) =>
    tasksSelectors.selectTaskDescription(state, { taskId }),
  );
  const title = i18n.t("Description");
  return (
    <CardSection Icon={DescriptionIcon} title={title}>
      <CardDetailsBoundary taskId={taskId}>
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={description ? undefined : title}
          onPress={() => NavigationService.navigate(Routes.CARD_DESCRIPTION, { taskId })}
          style={styles.box}
        >
          <MarkdownMessage text={description} />
        </TouchableOpacity>
      </CardDetailsBoundary>
    </CardSection>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: minTouchHeight,
    padding: 2 * metrics.gridCellSize,
    borderWidth: 1,
    borderColor: colors.whiteColor,
    borderRadius: metrics.defaultBorderRadius,
  },
});
