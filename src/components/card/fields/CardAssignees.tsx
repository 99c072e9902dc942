import { useState } from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { AssignUserModal } from "@/components/card/assignees/AssignUserModal";
import { AssignUserIcon } from "@/components/card/icons";
import { avatarSize } from "@/components/common/people/UserAvatar";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { TaskAssignees } from "@/components/kanban/card/TaskAssignees";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { tasksDomainSelectors } from "@/models/cards/tasks/domainSelectors";
import { isIOS } from "@/platform/platformInfo";
import { useSelector } from "@/store/views";

interface CardAssigneesProps {
  readonly taskId: string;
}

/** Shows a card's assignees. A press opens their editor: a screen on iOS, a modal on Android. */
export function CardAssignees({ taskId }: CardAssigneesProps) {
  const [isModalOpen, setIsModalOpen] = useState(false);
  const names = useSelector((state) =>
    tasksDomainSelectors
      .selectTaskAssigneeIds(state, { taskId })
      .map((userId) => usersSelectors.selectUserFullNameOrNickname(state, { userId }))
      .join(", "),
  );
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={i18n.t("Card assignees")}
        aria-valuetext={names}
        onPress={() =>
          isIOS
            ? NavigationService.navigate(Routes.MANAGE_CARD_ASSIGNEES, { taskId })
            : setIsModalOpen(true)
        }
        style={styles.people}
      >
        <TaskAssignees
          taskId={taskId}
          maxItems={-1}
          spaceBetween={4 * gridCellSize}
          alwaysShowCounter
          countRenderer={renderAssignIcon}
        />
      </TouchableOpacity>
      {!isIOS && (
        <AssignUserModal
          taskId={taskId}
          isVisible={isModalOpen}
          onClickClose={() => setIsModalOpen(false)}
        />
      )}
    </>
  );
}

const renderAssignIcon = (_limit: number, count: number, spaceBetween: number) => (
  <View style={[styles.bubble, count > 0 && { marginLeft: -spaceBetween }]}>
    <AssignUserIcon color={colors.cloudyBlueColor} style={styles.icon} />
  </View>
);

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  people: {
    flexShrink: 1,
    minHeight: minTouchHeight,
    justifyContent: "center",
    overflow: "hidden",
  },
  bubble: {
    width: avatarSize,
    height: avatarSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: avatarSize / 2,
    backgroundColor: colors.whiteTwoColor,
  },
  icon: { width: 4 * gridCellSize, height: 4 * gridCellSize },
});
