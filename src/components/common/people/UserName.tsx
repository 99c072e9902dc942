import { StyleSheet, type StyleProp, type TextProps, type TextStyle } from "react-native";
import { Text } from "@/components/common/Text";
import { metrics } from "@/components/common/tokens/metrics";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { getUserName } from "@/models/accounts/users/userNames";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { useSelector } from "@/store/views";

interface UserNameProps {
  readonly userId?: string | null | undefined;
  readonly style?: StyleProp<TextStyle>;
  readonly numberOfLines?: number;
  readonly ellipsizeMode?: TextProps["ellipsizeMode"];
  readonly allowFontScaling?: boolean;
  /** Whether to add "(You)" to the name of the signed-in user. */
  readonly shouldAddYouInParenthesesIfCurrent?: boolean;
  /** Whether to show "(pending invitation)" if the first or last name is missing. */
  readonly shouldRenderInvitationPendingStatus?: boolean;
  readonly displayLastNameFirst?: boolean;
}

/** Shows a user's name, or the email address if the name is missing. */
export function UserName({
  userId,
  style,
  numberOfLines = 1,
  ellipsizeMode = "tail",
  allowFontScaling = true,
  shouldAddYouInParenthesesIfCurrent = false,
  shouldRenderInvitationPendingStatus = false,
  displayLastNameFirst = false,
}: UserNameProps) {
  const { firstName, lastName, email, isCurrentUser, isUserActive } = useUserName(userId);
  const userName = getUserName(firstName, lastName, email, displayLastNameFirst);
  const isMarked = shouldAddYouInParenthesesIfCurrent && isCurrentUser;
  const isPending = shouldRenderInvitationPendingStatus && !(firstName && lastName);
  const text = isMarked ? `${userName} ${i18n.t("(You)")}` : userName;
  return (
    <Text
      numberOfLines={numberOfLines}
      ellipsizeMode={ellipsizeMode}
      allowFontScaling={allowFontScaling}
      style={[style, !isUserActive && styles.inactive]}
    >
      {isPending ? `(${i18n.t("pending invitation")})` : text}
    </Text>
  );
}

function useUserName(userId: string | null | undefined) {
  const person = { userId };
  return {
    firstName: useSelector((state) => usersSelectors.selectUserFirstName(state, person)),
    lastName: useSelector((state) => usersSelectors.selectUserLastName(state, person)),
    email: useSelector((state) => usersSelectors.selectUserEmail(state, person)),
    isCurrentUser: useSelector((state) => usersSelectors.selectCurrentUserId(state) === userId),
    isUserActive: useSelector((state) =>
      organizationsSelectors.selectIsUserActiveInCurrentOrganization(state, person),
    ),
  };
}

const styles = StyleSheet.create({ inactive: { opacity: metrics.deactivatedOpacity } });
