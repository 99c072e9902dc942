import { FlatList, StyleSheet } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { useSafeAreaInsets } from "@/platform/safeArea";
import type { Ids } from "@/store/lists";
import { SettingsDivider } from "./SettingsDivider";
import { SettingsSectionHeader } from "./SettingsSectionHeader";
import { SettingsTextInput } from "./SettingsTextInput";
import { SettingsUserRow } from "./SettingsUserRow";

interface AddMemberViewProps {
  readonly inputValue?: string;
  /** Users to show. The parent component must update them when the search text changes. */
  readonly userIds: Ids;
  readonly emptyUserListMessage?: string;
  readonly emptyUserSearchListMessage?: string;
  readonly onChangeText?: (text: string) => void;
  readonly onItemPress?: (userId: string) => void;
}

/** Search field and list of users, for screens on which the user adds members one by one. */
export function AddMemberView({
  inputValue = "",
  userIds,
  emptyUserListMessage = i18n.t("No users"),
  emptyUserSearchListMessage = i18n.t("No users matching search phrase"),
  onChangeText = doNothing,
  onItemPress = doNothing,
}: AddMemberViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FlatList
      data={userIds}
      keyExtractor={(userId) => userId}
      windowSize={5}
      renderItem={({ item: userId }) => <SettingsUserRow userId={userId} onPress={onItemPress} />}
      ListHeaderComponent={
        <>
          <SettingsDivider fullWidth />
          <SettingsTextInput
            placeholder={i18n.t("Type an email address or a name")}
            value={inputValue}
            onChangeText={onChangeText}
            autoFocus
            autoCorrect={false}
          />
          <SettingsDivider fullWidth />
          <SettingsSectionHeader />
          {userIds.length > 0 && <SettingsDivider fullWidth />}
        </>
      }
      ListEmptyComponent={
        <Text style={styles.message}>
          {inputValue ? emptyUserSearchListMessage : emptyUserListMessage}
        </Text>
      }
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      style={styles.list}
      contentContainerStyle={{ paddingTop: 5 * metrics.gridCellSize, paddingBottom: bottom }}
    />
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: colors.iOSSettingsBackground },
  message: { fontSize: metrics.headingFontSize, textAlign: "center" },
});
