import { StyleSheet } from "react-native";
import { avatarSize, UserAvatar } from "@/components/common/people/UserAvatar";
import { AppImage } from "@/components/common/AppImage";
import { imageAssets } from "@/components/common/tokens/imageAssets";
import { NotificationType } from "@/models/notifications/notificationEnums";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { useSelector } from "@/store/views";

/** Shows who caused a notification. Shows a mascot if nobody did, or if a new user has joined. */
export function NotificationAvatar({ notificationId }: { readonly notificationId: string }) {
  const actorId = useSelector((state) =>
    notificationsSelectors.selectNotificationActorId(state, { notificationId }),
  );
  const isNewcomer = useSelector(
    (state) =>
      notificationsSelectors.selectNotificationType(state, { notificationId }) ===
      NotificationType.INVITATION_JOINED,
  );
  if (actorId && !isNewcomer) return <UserAvatar userId={actorId} />;
  return (
    <AppImage
      name={isNewcomer ? imageAssets.CHARACTER_20 : imageAssets.CHARACTER_33}
      style={styles.mascot}
    />
  );
}

const styles = StyleSheet.create({
  mascot: { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 },
});
