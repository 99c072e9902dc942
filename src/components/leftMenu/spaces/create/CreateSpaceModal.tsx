import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { CredentialsInput } from "@/components/common/form/CredentialsInput";
import { FullScreenModal } from "@/components/common/overlay/FullScreenModal";
import { RadioButton } from "@/components/common/RadioButton";
import { SpaceColorPicker } from "@/components/common/spaces/SpaceColorPicker";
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
      <Title>Space name</Title>
      <CredentialsInput
        {...spaceNameInput.inputProps}
        shouldRenderHeaders={false}
        primaryHeaderText="Space name"
        autoCapitalize="sentences"
      />
      <Title>Space color</Title>
      <SpaceColorPicker selectedColor={selectedColor} onUpdateColor={onChangeSelectedColor} />
      <Title>Space privacy</Title>
      <PrivacyChoice
        name="Public to team"
        description="Space is visible to members of your team. Only people added to the space can edit it."
        isSelected={!isPrivate}
        onPress={() => onSetIsPrivate(false)}
      />
      <PrivacyChoice
        name="Private"
        description="Space is private. Only people added to the space can view it and edit."
        isSelected={isPrivate}
        onPress={() => onSetIsPrivate(true)}
      />
      <View style={styles.submit}>
        <TextButton text="Create space" style={styles.submitText} onPress={onCreateSpace} />
      </View>
    </ScrollView>
  );
}

const Title = ({ children }: { readonly children: ReactNode }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {children}
  </Text>
);

interface PrivacyChoiceProps {
  readonly name: string;
  readonly description: string;
  readonly isSelected: boolean;
  readonly onPress: () => void;
}

const PrivacyChoice = ({ name, description, isSelected, onPress }: PrivacyChoiceProps) => (
  // A screen reader and a keyboard use the radio button.
  <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.choice}>
    <RadioButton isSelected={isSelected} label={name} onPress={onPress} />
    <View style={styles.choiceTexts}>
      <Text style={styles.choiceName}>{name}</Text>
      <Text style={styles.description}>{description}</Text>
    </View>
  </Pressable>
);

const { gridCellSize, mediumFontSize, normalFontSize, smallFontSize } = metrics;

const styles = StyleSheet.create({
  title: {
    marginBottom: 2 * gridCellSize,
    marginTop: 4 * gridCellSize,
    color: colors.blueGreyColor,
    fontSize: normalFontSize,
  },
  choice: { flexDirection: "row", gap: 2 * gridCellSize, paddingVertical: gridCellSize },
  choiceTexts: { flex: 1 },
  choiceName: { color: colors.darkGreyBlueColor, fontSize: normalFontSize },
  description: { color: colors.blueGreyColor, fontSize: smallFontSize },
  submit: { alignItems: "flex-end", marginTop: 4 * gridCellSize },
  submitText: {
    padding: 2 * gridCellSize,
    color: colors.wisteriaColor,
    fontSize: mediumFontSize,
    fontWeight: metrics.boldFontWeight,
  },
});
