import type { ComponentType } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useOutcomeEffect } from "@/components/common/hooks/useOutcomeEffect";
import { FullScreenModal } from "@/components/common/overlay/FullScreenModal";
import {
  selectCreationSuccessTime,
  withCreateWorkspaceForm,
  type CreateWorkspaceFormProps,
} from "./withCreateWorkspaceForm";
import { WorkspaceForm } from "./WorkspaceForm";

interface CreateWorkspaceModalProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/** Opens a new workspace as soon as it is created, even if the modal is closed by then. */
const withCreateWorkspaceCompletion = <Props extends CreateWorkspaceModalProps>(
  View: ComponentType<Props>,
) =>
  function CreateWorkspaceCompletion(props: Props) {
    useOutcomeEffect(selectCreationSuccessTime, () => {
      props.onClose();
      NavigationService.reset(Routes.PROJECT_LOADER);
    });
    return <View {...props} />;
  };

const CreateWorkspaceModalView = ({
  isVisible,
  onClose,
  ...form
}: CreateWorkspaceModalProps & CreateWorkspaceFormProps) => (
  <FullScreenModal isVisible={isVisible} onClose={onClose}>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <WorkspaceForm
        {...form}
        title="Create a new workspace"
        explanation="Choose a name for your workspace. For most of the people this is the name of their company. You can always change it later."
        buttonText="Create workspace"
      />
    </ScrollView>
  </FullScreenModal>
);

export const CreateWorkspaceModal = withCreateWorkspaceCompletion(
  withCreateWorkspaceForm(CreateWorkspaceModalView),
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center" },
});
