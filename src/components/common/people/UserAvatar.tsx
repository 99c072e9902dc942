import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { AppImage } from "@/components/common/AppImage";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { metrics } from "@/components/common/tokens/metrics";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { useSelector } from "@/store/views";
import { PhotoWithFallback } from "./PhotoWithFallback";

/** Default diameter in points. Other elements in a row of avatars use the same size. */
export const avatarSize = 36;

interface UserAvatarProps {
  readonly userId?: string | null | undefined;
  /** Diameter in points. */
  readonly size?: number;
  readonly style?: StyleProp<ViewStyle>;
  /** Whether to show a ring around the avatar. The ring is green if the user is online. */
  readonly showOnlineIndicator?: boolean;
  /** Whether to show the user's photo. If false, the initials are shown instead. */
  readonly shouldRenderImageAvatar?: boolean;
}

/** Shows a user's photo or initials in a circle. All bots have the same image. */
export function UserAvatar({
  userId,
  size = avatarSize,
  style,
  showOnlineIndicator = true,
  shouldRenderImageAvatar = true,
}: UserAvatarProps) {
  const { userInitials, avatarUrl, isOnline, isBot, isUserActive } = useUserAvatar(userId);
  const ringColor = isOnline || isBot ? colors.lightGreenColor : colors.slate60Color;
  return (
    <View style={[style, !isUserActive && styles.inactive]}>
      <View
        style={[
          styles.circle,
          { width: size, height: size, borderRadius: size / 2 },
          showOnlineIndicator && isUserActive && { borderWidth: 3, borderColor: ringColor },
        ]}
      >
        {isBot ? (
          <AppImage name={imageAssets.CHARACTER_14} style={styles.picture} />
        ) : (
          <PhotoWithFallback
            url={shouldRenderImageAvatar ? avatarUrl : null}
            label={userInitials}
            style={styles.picture}
          >
            <Text
              allowFontScaling={false}
              style={[styles.initials, size < 32 && { fontSize: size / 2 }]}
            >
              {userInitials}
            </Text>
          </PhotoWithFallback>
        )}
      </View>
    </View>
  );
}

function useUserAvatar(userId: string | null | undefined) {
  const person = { userId };
  return {
    userInitials: useSelector((state) => usersSelectors.selectUserInitials(state, person)),
    avatarUrl: useSelector((state) => usersSelectors.selectUserAvatarUrl(state, person)),
    isOnline: useSelector((state) => usersSelectors.selectUserIsOnline(state, person)),
    isBot: useSelector((state) => usersSelectors.selectUserIsBot(state, person)),
    isUserActive: useSelector((state) =>
      organizationsSelectors.selectIsUserActiveInCurrentOrganization(state, person),
    ),
  };
}

const styles = StyleSheet.create({
  /** Avatars of deactivated users are even fainter than their names. */
  inactive: { opacity: 0.15 },
  circle: {
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: colors.blueGreyColor,
  },
  picture: { width: "100%", height: "100%" },
  initials: {
    // Initials can be two emoji, which are wider than the circle. Keep them on one line.
    width: "200%",
    color: colors.whiteTwoColor,
    fontSize: metrics.mediumFontSize,
    textAlign: "center",
  },
});
