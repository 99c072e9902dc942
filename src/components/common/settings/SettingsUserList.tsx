/*
 * Combines a virtualised list of user rows, one action sheet shared by the whole list, and modals
 * passed as children. It keeps no state: a press reports a user ID to the parent, which answers
 * with `selectedUserId` and `isActionSheetOpen`. Rows get an ID and a press handler, so the names
 * passed in serve the sheet's title alone.
 */
import type { Map as Table } from "immutable";
import type { ReactNode } from "react";
import { FlatList, StyleSheet } from "react-native";
import { doNothing } from "@/components/common/doNothing";
import { ActionSheet } from "@/components/common/overlay/ActionSheet";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { useSafeAreaInsets } from "@/platform/safeArea";
import type { Ids } from "@/store/lists";
import { SettingsDivider } from "./SettingsDivider";
import { SettingsUserRow } from "./SettingsUserRow";

interface SettingsUserListProps {
  /**
   * The IDs must be unique, because each one is also the key of its row.
   */
  readonly userIds: Ids;
  /** Names for the title of the action sheet. */
  readonly userNamesByIds: Table<string, string>;
  /**
   * The default is translated while the component renders, not when the module loads.
   */
  readonly emptyUserListMessage?: string;
  /**
   * When false, the rows get no press handler and therefore show no arrow either, whatever
   * `onItemPress` is.
   */
  readonly areItemsClickable?: boolean;
  readonly onItemPress?: (userId: string) => void;
  /** User to whom the action sheet belongs. */
  readonly selectedUserId?: string | null | undefined;
  readonly isActionSheetOpen?: boolean;
  readonly onCloseActionSheet?: () => void;
  /** Options of the action sheet, such as "Disable user". */
  readonly listOptions: readonly string[];
  /** Options from `listOptions` that are shown in red. */
  readonly destructiveOptions?: readonly string[];
  /**
   * The sheet gets its options in the order of `listOptions`, so keep that order in step with the
   * code that interprets the index.
   */
  readonly onOptionSelect?: (index: number) => void;
  /** Modals that open when an option is selected. */
  readonly children?: ReactNode;
}

/** List of users on a settings screen, with an action sheet for the selected user. */
export function SettingsUserList({
  userIds,
  userNamesByIds,
  emptyUserListMessage = i18n.t("No users"),
  areItemsClickable = false,
  onItemPress = doNothing,
  selectedUserId,
  isActionSheetOpen = false,
  onCloseActionSheet = doNothing,
  listOptions,
  destructiveOptions = [],
  onOptionSelect = doNothing,
  children,
}: SettingsUserListProps) {
  // Used as padding inside the scrolled content, so that the last row can be scrolled clear of the
  // inset at the bottom of the screen.
  const { bottom } = useSafeAreaInsets();
  // Option texts must differ from each other, because each text is a React key and is also what
  // `destructiveOptions` is matched against. With the options "Edit" and "Remove" and the
  // destructive option "Remove", only the second is red. A `windowSize` of 5 keeps about two
  // screens of rows rendered on either side of the visible part, which saves memory in long lists.
  return (
    <>
      <FlatList
        data={userIds}
        keyExtractor={(userId) => userId}
        windowSize={5}
        renderItem={({ item: userId }) => (
          <SettingsUserRow userId={userId} onPress={areItemsClickable ? onItemPress : undefined} />
        )}
        ListHeaderComponent={userIds.length > 0 ? <SettingsDivider fullWidth /> : null}
        ListEmptyComponent={<Text style={styles.message}>{emptyUserListMessage}</Text>}
        style={styles.list}
        contentContainerStyle={{ paddingBottom: bottom }}
      />
      <ActionSheet
        isVisible={isActionSheetOpen}
        title={userNamesByIds.get(selectedUserId ?? "")}
        options={listOptions.map((option) => (
          <Text
            key={option}
            style={[styles.option, destructiveOptions.includes(option) && styles.destructiveOption]}
          >
            {option}
          </Text>
        ))}
        onClose={onCloseActionSheet}
        onSelectOption={onOptionSelect}
      />
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: colors.iOSSettingsBackground },
  message: {
    padding: 3 * metrics.gridCellSize,
    fontSize: metrics.headingFontSize,
    textAlign: "center",
  },
  option: { color: colors.brightBlueColor, fontSize: metrics.largeFontSize },
  destructiveOption: { color: colors.brightRedColor },
});
