import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { CredentialsInput } from "@/components/common/form/CredentialsInput";
import { FullScreenModal } from "@/components/common/overlay/FullScreenModal";
import { SpaceColorPicker } from "@/components/common/spaces/SpaceColorPicker";
import { SpacePrivacyOptions } from "@/components/common/spaces/SpacePrivacyOptions";
import { Text } from "@/components/common/Text";
import { TextButton } from "@/components/common/TextButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { withCreateSpace, type CreateSpaceProps } from "./withCreateSpace";

interface CreateSpaceModalProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

export const CreateSpaceModal = ({ isVisible, onClose }: CreateSpaceModalProps) => (
  <FullScreenModal isVisible={isVisible} title="CREATE SPACE" onClose={onClose}>
    <CreateSpaceForm onClose={onClose} />
  </FullScreenModal>
);

const CreateSpaceForm = withCreateSpace(CreateSpaceModalView);

function CreateSpaceModalView({
  spaceNameInput,
  selectedColor,
  onChangeSelectedColor,
  isPrivate,
  onSetIsPrivate,
  onCreateSpace,
}: CreateSpaceProps) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <FieldTitle>Space name</FieldTitle>
      <CredentialsInput
        {...spaceNameInput.inputProps}
        shouldRenderHeaders={false}
        primaryHeaderText="Space name"
        autoCapitalize="sentences"
      />
      <FieldTitle>Space color</FieldTitle>
      <SpaceColorPicker selectedColor={selectedColor} onUpdateColor={onChangeSelectedColor} />
      <FieldTitle>Space privacy</FieldTitle>
      <SpacePrivacyOptions isPrivate={isPrivate} onSetIsPrivate={onSetIsPrivate} />
      <View style={styles.submit}>
        <TextButton text="Create space" style={styles.submitText} onPress={onCreateSpace} />
      </View>
    </ScrollView>
  );
}

const FieldTitle = ({ children }: { readonly children: ReactNode }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {children}
  </Text>
);

const { gridCellSize, mediumFontSize, normalFontSize } = metrics;

const styles = StyleSheet.create({
  title: {
    marginBottom: 2 * gridCellSize,
    marginTop: 4 * gridCellSize,
    color: colors.blueGreyColor,
    fontSize: normalFontSize,
  },
  submit: { alignItems: "flex-end", marginTop: 4 * gridCellSize },
  submitText: {
    padding: 2 * gridCellSize,
    color: colors.wisteriaColor,
    fontSize: mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
});
