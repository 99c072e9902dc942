import { StyleSheet } from "react-native";
import { AuthButton } from "@/components/common/form/AuthButton";
import { CredentialsInput } from "@/components/common/form/CredentialsInput";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import type { CreateWorkspaceFormProps } from "./withCreateWorkspaceForm";

interface WorkspaceFormProps extends CreateWorkspaceFormProps {
  readonly title: string;
  readonly explanation: string;
  readonly buttonText: string;
}

export const WorkspaceForm = ({
  title,
  explanation,
  buttonText,
  isWorkspaceNameValid,
  isSubmittingCreateWorkspace,
  validateWorkspaceName,
  setOuterWorkspaceNameInputRef,
  onCreateWorkspace,
  onChangeText,
}: WorkspaceFormProps) => (
  <>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.explanation}>{explanation}</Text>
    <CredentialsInput
      outerRef={setOuterWorkspaceNameInputRef}
      primaryHeaderText="Workspace name:"
      placeholder="My awesome workspace"
      autoCapitalize="words"
      validator={validateWorkspaceName}
      onChangeText={onChangeText}
      onSubmitEditing={onCreateWorkspace}
    />
    <AuthButton
      text={isSubmittingCreateWorkspace ? "Creating workspace..." : buttonText}
      isDisabled={!isWorkspaceNameValid || isSubmittingCreateWorkspace}
      onPress={onCreateWorkspace}
    />
  </>
);

const styles = StyleSheet.create({
  title: {
    color: colors.darkGreyBlueColor,
    fontSize: metrics.largerFontSize,
    fontWeight: metrics.boldFontWeight,
    textAlign: "center",
  },
  explanation: {
    marginVertical: 4 * metrics.gridCellSize,
    color: colors.blueGreyColor,
    fontSize: metrics.mediumFontSize,
  },
});
