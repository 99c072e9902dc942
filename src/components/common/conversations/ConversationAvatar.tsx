import { StyleSheet, View, type StyleProp, type TextStyle } from "react-native";
import { PhotoWithFallback } from "@/components/common/people/PhotoWithFallback";
import { Text } from "@/components/common/Text";
import { colors } from "@/components/common/tokens/colors";
import { metrics } from "@/components/common/tokens/metrics";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { ensureHttpsUrl } from "@/models/accounts/users/User";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useSelector } from "@/store/views";

interface ConversationAvatarProps {
  readonly conversationId: string;
  /** Diameter in points. */
  readonly size?: number;
}

/** Shows up to three users in one circle: one in the left half, the others in the right half. */
export function ConversationAvatar({ conversationId, size = 35 }: ConversationAvatarProps) {
  const [firstUser, secondUser, thirdUser] = useAvatarUsers(conversationId);
  if (!firstUser || !secondUser) return null;
  const half = size / 2;
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: half }]}>
      <PhotoOrInitials {...firstUser} width={half} height={size} />
      <View style={styles.rightHalf}>
        <PhotoOrInitials
          {...secondUser}
          width={half}
          height={half}
          style={thirdUser && styles.upper}
        />
        {thirdUser && <View style={styles.line} />}
        {thirdUser && (
          <PhotoOrInitials {...thirdUser} width={half} height={half} style={styles.lower} />
        )}
      </View>
    </View>
  );
}

interface ShownUser {
  readonly avatarUrl: string;
  readonly initials: string;
}

/** Returns the first three users, sorted: users with a photo first, the signed-in user last. */
function useAvatarUsers(conversationId: string): readonly ShownUser[] {
  const people = useSelector((state) => {
    const projectId = projectsSelectors.selectProjectIdByConversationId(state, { conversationId });
    return projectsSelectors.selectProjectPeople(state, { projectId });
  });
  const currentUserId = useSelector(usersSelectors.selectCurrentUserId);
  const avatarUrls = useSelector(usersSelectors.selectUsersAvatarUrl);
  const initials = useSelector(userListSelectors.selectUsersInitials);

  const rankOf = (id: string) => (id === currentUserId ? 2 : avatarUrls.get(id) ? 0 : 1);
  return people
    .slice(0, 3)
    .sort((a, b) => rankOf(a) - rankOf(b))
    .map((id) => ({
      avatarUrl: ensureHttpsUrl(avatarUrls.get(id) ?? ""),
      initials: initials.get(id, ""),
    }));
}

interface PhotoOrInitialsProps extends ShownUser {
  /** Width of the photo. The initials ignore `width` and `height`. */
  readonly width: number;
  readonly height: number;
  /** Style of the initials. The photo ignores it. */
  readonly style?: StyleProp<TextStyle>;
}

const PhotoOrInitials = ({ avatarUrl, initials, width, height, style }: PhotoOrInitialsProps) => (
  <View style={styles.cell}>
    <PhotoWithFallback url={avatarUrl} label={initials} style={{ width, height }}>
      <Text allowFontScaling={false} style={[styles.initials, style]}>
        {initials}
      </Text>
    </PhotoWithFallback>
  </View>
);

const styles = StyleSheet.create({
  circle: { flexDirection: "row", overflow: "hidden", backgroundColor: colors.blueGreyColor },
  rightHalf: { flex: 1, borderLeftWidth: 1, borderLeftColor: colors.whiteTwoColor },
  line: { height: 1, backgroundColor: colors.whiteTwoColor },
  cell: { flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" },
  initials: { color: colors.whiteTwoColor, fontSize: metrics.microFontSize },
  // Move the initials towards the middle, where the edge of the circle does not cut them off.
  upper: { marginTop: 3 },
  lower: { marginBottom: 3 },
});
