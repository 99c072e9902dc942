import type { StyleProp, ViewStyle } from "react-native";
import { CountBadge } from "@/components/common/indicators/CountBadge";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useSelector } from "@/store/views";

interface SpaceUnreadBadgeProps {
  readonly spaceId: string;
  readonly style?: StyleProp<ViewStyle>;
}

/** Shows how many unread messages the user was notified about. */
export function SpaceUnreadBadge({ spaceId, style }: SpaceUnreadBadgeProps) {
  const space = { projectId: spaceId };
  const count = useSelector((state) =>
    notificationsSelectors.selectProjectUnreadMessagesCount(state, space),
  );
  const color = useSelector((state) => projectsSelectors.selectProjectColor(state, space));
  return <CountBadge count={count} color={color} style={style} />;
}
