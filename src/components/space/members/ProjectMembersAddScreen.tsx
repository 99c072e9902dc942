import { FlatList, StyleSheet, View } from "react-native";
import { UnderlinedInput } from "@/components/common/form/UnderlinedInput";
import { UserButton } from "@/components/common/people/UserButton";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { useSafeAreaInsets } from "@/platform/safeArea";
import { withProjectMembersAdd, type ProjectMembersAddViewProps } from "./withProjectMembersAdd";

/** Lets the user search the workspace for users, and add one of them to a space. */
export const ProjectMembersAddScreen = withProjectMembersAdd(ProjectMembersAddView);

export function ProjectMembersAddView({
  text,
  userIds,
  projectColor,
  onChangeText,
  onAddUserToProject,
}: ProjectMembersAddViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <UnderlinedInput
        aria-label={i18n.t("name")}
        placeholder={i18n.t("name")}
        placeholderTextColor={colors.slate60Color}
        value={text}
        onChangeText={onChangeText}
        autoFocus
        autoCorrect={false}
        style={[styles.input, { borderBottomColor: projectColor }]}
      />
      <FlatList
        data={userIds}
        keyExtractor={(userId) => userId}
        windowSize={5}
        renderItem={({ item: userId }) => (
          <UserButton
            userId={userId}
            shouldAddYouInParenthesesIfCurrent
            onPress={onAddUserToProject}
            style={styles.row}
          />
        )}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingBottom: bottom }}
      />
    </View>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 4 * gridCellSize, backgroundColor: colors.whiteTwoColor },
  input: {
    marginVertical: 2 * gridCellSize,
    borderBottomWidth: metrics.defaultBorderWidth,
  },
  row: { paddingVertical: gridCellSize },
});
