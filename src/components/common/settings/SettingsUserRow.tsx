/*
 * Fills a settings row with an avatar and a name. The presence of `onPress` decides both whether
 * the row reacts to presses and whether it has an arrow, so the two can't disagree. `memo` helps
 * only while `onPress` stays the same function, so a list should pass one stable handler to its
 * rows.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { UserName } from "@/components/common/people/UserName";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { ignoreSecondPress } from "@/platform/secondPress";
import { SettingsDivider } from "./SettingsDivider";
import { SettingsRow } from "./SettingsRow";
import { SettingsRowRight } from "./SettingsRowRight";

interface SettingsUserRowProps {
  readonly userId: string;
  /**
   * Receives the user's ID, so that one function can serve all rows of a list.
   */
  readonly onPress?: ((userId: string) => void) | undefined;
}

/** Shows a user in a settings list, with a separator line below. */
export const SettingsUserRow = memo(function SettingsUserRow({
  userId,
  onPress,
}: SettingsUserRowProps) {
  return (
    <>
      <SettingsRow
        renderTitle={() => (
          <View style={styles.person}>
            <UserAvatar userId={userId} style={styles.avatar} />
            <UserName userId={userId} shouldAddYouInParenthesesIfCurrent style={styles.name} />
          </View>
        )}
        right={onPress ? <SettingsRowRight /> : null}
        onPress={
          onPress &&
          (() => {
            // Has to run before `onPress`, since that handler may change the list at once.
            ignoreSecondPress(); // the list may get shorter, and a second tap would hit the next row
            onPress(userId);
          })
        }
      />
      <SettingsDivider fullWidth />
    </>
  );
});

/**
 * Only the name is allowed to shrink, so a long one gives way and the avatar keeps its size.
 */
const styles = StyleSheet.create({
  person: { flex: 1, flexDirection: "row", alignItems: "center" },
  avatar: { marginRight: 2 * metrics.gridCellSize },
  name: { flexShrink: 1, color: colors.blackColor, fontSize: metrics.navTitleFontSize },
});
