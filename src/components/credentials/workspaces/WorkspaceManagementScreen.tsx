import { useState, type ComponentType } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { SafeAreaView } from "@/platform/safeArea";
import { useSelector } from "@/store/views";
import { CreateWorkspaceModal } from "./CreateWorkspaceModal";
import { WorkspaceTile } from "./WorkspaceTile";

type WorkspaceListProps = ReturnType<typeof useWorkspaceList>;

const withWorkspaceList = (View: ComponentType<WorkspaceListProps>) =>
  function WorkspaceListContainer() {
    return <View {...useWorkspaceList()} />;
  };

function useWorkspaceList() {
  const [isCreateModalOpen, onSetIsCreateWorkspaceModalOpen] = useState(false);
  return {
    organizationIds: useSelector(userListSelectors.selectCurrentUserExistingOrganizationIds),
    isCreateModalOpen,
    onSetIsCreateWorkspaceModalOpen,
  };
}

const WorkspaceList = ({
  organizationIds,
  isCreateModalOpen,
  onSetIsCreateWorkspaceModalOpen,
}: WorkspaceListProps) => (
  // Omit the top edge, because the screen's header already avoids the status bar.
  <SafeAreaView edges={["right", "bottom", "left"]} style={styles.screen}>
    <Text accessibilityRole="header" style={styles.title}>
      Your workspaces
    </Text>
    <ScrollView style={styles.list}>
      {organizationIds.map((organizationId) => (
        <WorkspaceTile key={organizationId} organizationId={organizationId} style={styles.tile} />
      ))}
    </ScrollView>
    <View style={styles.divider} />
    <TextButton
      text="Add a new workspace..."
      style={styles.addButton}
      onPress={() => onSetIsCreateWorkspaceModalOpen(true)}
    />
    <CreateWorkspaceModal
      isVisible={isCreateModalOpen}
      onClose={() => onSetIsCreateWorkspaceModalOpen(false)}
    />
  </SafeAreaView>
);

export const WorkspaceManagementScreen = withWorkspaceList(WorkspaceList);

const { gridCellSize } = metrics;
const space = 4 * gridCellSize;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteTwoColor },
  title: {
    padding: space,
    color: colors.darkGreyBlueColor,
    fontSize: metrics.largeFontSize,
    fontWeight: metrics.boldFontWeight,
  },
  /** As high as its content, so that the divider follows directly below the last workspace. */
  list: { flexGrow: 0 },
  tile: { marginHorizontal: space, marginBottom: 3 * gridCellSize },
  divider: { height: 1, marginHorizontal: space, backgroundColor: colors.whiteColor },
  addButton: { padding: space, color: colors.wisteriaColor, fontSize: metrics.mediumFontSize },
});
