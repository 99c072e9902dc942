import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { EntityStatus } from "@/client/entityEnums";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useChangeEffect } from "@/components/common/hooks/useChangeEffect";
import { Modal } from "@/components/common/overlay/Modal";
import { AppImage } from "@/components/common/AppImage";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { mascotSize } from "@/components/common/tokens/mascotSize";
import { metrics } from "@/components/common/tokens/metrics";
import { i18mark, i18n } from "@/i18n/i18nSetup";
import { currentUserSelectors } from "@/models/accounts/currentUser/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { useSelector, useStore } from "@/store/views";

export function RemovedFromWorkspaceModal() {
  const [isOpen, setIsOpen] = useState(false);
  const status = useSelector(
    organizationPeopleSelectors.selectCurrentUserStatusInCurrentOrganization,
  );
  useChangeEffect(status, (previous) => {
    if (previous === EntityStatus.EXISTS && status === EntityStatus.DELETED) setIsOpen(true);
  });
  return (
    isOpen && (
      <LostWorkspaceModal
        title={i18mark("You have been removed from the {{organizationName}} workspace!")}
        onClose={() => setIsOpen(false)}
      />
    )
  );
}

export function ArchivedWorkspaceModal() {
  const status = useSelector(organizationsSelectors.selectCurrentOrganizationStatus);
  const [isOpen, setIsOpen] = useState(status === EntityStatus.ARCHIVED);
  useChangeEffect(status, (previous) => {
    if (previous === EntityStatus.EXISTS && status === EntityStatus.ARCHIVED) setIsOpen(true);
  });
  return (
    isOpen && (
      <LostWorkspaceModal
        title={i18mark("Workspace {{organizationName}} has been archived!")}
        onClose={() => setIsOpen(false)}
      />
    )
  );
}

interface LostWorkspaceModalProps {
  readonly title: string;
  readonly onClose: () => void;
}

/** Tells the user why the workspace is closed, and opens another one or a form for a new one. */
function LostWorkspaceModal({ title, onClose }: LostWorkspaceModalProps) {
  const store = useStore();
  const organizationName = useSelector(organizationsSelectors.selectCurrentOrganizationName);
  const email = useSelector(organizationPeopleSelectors.selectOrganizationOwnerEmail);
  // Close the modal when the user is signed out. It would cover the sign-in screen.
  useChangeEffect(useSelector(currentUserSelectors.selectIsSignedOut), onClose);

  const leave = () => {
    const state = store.getState();
    const currentId = organizationsSelectors.selectCurrentOrganizationId(state);
    const nextId = userListSelectors
      .selectCurrentUserExistingOrganizationIds(state)
      .find((id) => id !== currentId);
    if (nextId) {
      store.dispatch(organizationsActions.onSwitchOrganization(nextId));
      NavigationService.reset(Routes.PROJECT_LOADER);
    } else NavigationService.navigate(Routes.CREATE_NEW_WORKSPACE);
    onClose();
  };

  return (
    <Modal isVisible>
      <ScrollView style={styles.card} contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          {i18n.t(title, { organizationName })}
        </Text>
        <AppImage name={imageAssets.CHARACTER_31} style={styles.mascot} />
        <Text style={styles.text}>
          {i18n.t("In order to retrieve the access to this workspace contact {{email}}", { email })}
        </Text>
        <View style={styles.buttons}>
          <TextButton text={i18n.t("Got it!")} style={styles.button} onPress={leave} />
        </View>
      </ScrollView>
    </Modal>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  card: {
    flexGrow: 0,
    borderRadius: metrics.defaultBorderRadius,
    backgroundColor: colors.whiteTwoColor,
  },
  content: { alignItems: "center", padding: 4 * gridCellSize },
  title: {
    color: colors.blueGreyColor,
    fontSize: metrics.mediumFontSize,
    fontWeight: metrics.boldFontWeight,
    textAlign: "center",
  },
  mascot: { width: mascotSize, height: mascotSize, marginVertical: 2 * gridCellSize },
  text: { color: colors.blueGreyColor, fontSize: metrics.normalFontSize, textAlign: "center" },
  buttons: { alignSelf: "flex-end", marginTop: 4 * gridCellSize },
  button: {
    minWidth: 20 * gridCellSize,
    padding: 2 * gridCellSize,
    color: colors.purpleHeartColor,
    fontSize: metrics.normalFontSize,
    fontWeight: metrics.boldFontWeight,
    textAlign: "center",
  },
});
