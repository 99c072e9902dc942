import { memo } from "react";
import { FlatList, StyleSheet, TouchableOpacity, View } from "react-native";
import { CloseIcon, PlusIcon } from "@/components/common/icons/icons";
import { UserItem } from "@/components/common/people/UserItem";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { minTouchHeight } from "@/components/common/touchArea";
import { i18n } from "@/i18n/i18nSetup";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { MemberRemovalModal } from "./MemberRemovalModal";
import { withProjectMembers, type ProjectMembersViewProps } from "./withProjectMembers";

export const ProjectMembersScreen = withProjectMembers(ProjectMembersView);

export function ProjectMembersView({
  projectId,
  projectPeople,
  projectColor,
  isCurrentUserOrganizationGuest,
  shouldRenderRemoveUser,
  isRemoveModalOpen,
  onRemoveModalOpen,
  onRemoveModalClose,
  onRemoveMember,
  onNavigateToAddMembers,
}: ProjectMembersViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <FlatList
        data={projectPeople}
        keyExtractor={(userId) => userId}
        windowSize={5}
        renderItem={({ item: userId }) => (
          <MemberRow
            userId={userId}
            onRemove={shouldRenderRemoveUser(userId) ? onRemoveModalOpen : undefined}
          />
        )}
        ListHeaderComponent={<View style={styles.top} />}
        ListFooterComponent={<View style={styles.bottom} />}
        // Leave room, so that the user can scroll the last row above the "Add members" button.
        contentContainerStyle={[styles.card, { paddingBottom: 2 * space + buttonSize + bottom }]}
      />
      {!isCurrentUserOrganizationGuest && (
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={i18n.t("Add members to space")}
          onPress={onNavigateToAddMembers}
          style={[styles.addButton, { bottom: space + bottom, backgroundColor: projectColor }]}
        >
          <PlusIcon color={colors.whiteTwoColor} style={styles.icon} />
        </TouchableOpacity>
      )}
      <MemberRemovalModal
        projectId={projectId}
        isVisible={isRemoveModalOpen}
        onClose={onRemoveModalClose}
        onDelete={onRemoveMember}
      />
    </View>
  );
}

interface MemberProps {
  readonly userId: string;
  readonly onRemove: ((userId: string) => void) | undefined;
}

const MemberRow = memo(function MemberRow({ userId, onRemove }: MemberProps) {
  return (
    <View style={styles.row}>
      <UserItem userId={userId} shouldAddYouInParenthesesIfCurrent />
      {onRemove && (
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={i18n.t("Remove user from space")}
          onPress={() => onRemove(userId)}
          style={styles.removeButton}
        >
          <CloseIcon style={styles.icon} />
        </TouchableOpacity>
      )}
    </View>
  );
});

const { gridCellSize, largerBorderRadius } = metrics;
const space = 4 * gridCellSize;
const buttonSize = 11 * gridCellSize;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightGreyColor },
  card: { padding: 2 * gridCellSize },
  top: {
    height: 2 * gridCellSize,
    borderTopLeftRadius: largerBorderRadius,
    borderTopRightRadius: largerBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  bottom: {
    height: 2 * gridCellSize,
    borderBottomLeftRadius: largerBorderRadius,
    borderBottomRightRadius: largerBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  row: {
    flexDirection: "row",
    paddingVertical: gridCellSize,
    paddingLeft: 4 * gridCellSize,
    paddingRight: 2 * gridCellSize,
    backgroundColor: colors.whiteTwoColor,
  },
  removeButton: {
    width: minTouchHeight,
    alignItems: "center",
    justifyContent: "center",
  },
  icon: { width: 4 * gridCellSize, height: 4 * gridCellSize },
  addButton: {
    position: "absolute",
    right: space,
    width: buttonSize,
    height: buttonSize,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: buttonSize / 2,
    boxShadow: `0 2px 6px ${colors.black25Color}`,
  },
});
