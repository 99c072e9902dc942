import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { UserAvatar } from "@/components/common/people/UserAvatar";
import { UserName } from "@/components/common/people/UserName";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { useSelector } from "@/store/views";

/** Shows a user's name and email address. Users have no name until they accept the invitation. */
export const TeamMemberRow = memo(function TeamMemberRow({ userId }: { readonly userId: string }) {
  return (
    <View style={styles.row}>
      <UserAvatar userId={userId} />
      <View style={styles.texts}>
        <UserName userId={userId} shouldRenderInvitationPendingStatus style={styles.name} />
        <UserEmail userId={userId} />
      </View>
    </View>
  );
});

function UserEmail({ userId }: { readonly userId: string }) {
  const user = { userId };
  const email = useSelector((state) => usersSelectors.selectUserEmail(state, user));
  const isActive = useSelector((state) =>
    organizationsSelectors.selectIsUserActiveInCurrentOrganization(state, user),
  );
  return (
    <Text numberOfLines={1} style={[styles.email, !isActive && styles.inactive]}>
      {email}
    </Text>
  );
}

const { gridCellSize } = metrics;

const styles = StyleSheet.create({
  row: {
    minHeight: 10 * gridCellSize,
    flexDirection: "row",
    alignItems: "center",
    gap: 3 * gridCellSize,
  },
  texts: { flex: 1 },
  name: { color: colors.darkGreyBlueColor, fontSize: metrics.mediumFontSize },
  email: { color: colors.blueGreyColor, fontSize: metrics.smallFontSize },
  inactive: { opacity: metrics.deactivatedOpacity },
});
