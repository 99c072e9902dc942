import type { ComponentProps } from "react";
import { CountBadge } from "@/components/common/indicators/CountBadge";
import { colors } from "@/components/common/tokens/colors";
import { notificationsSelectors } from "@/models/notifications/selectors";
import { useSelector } from "@/store/views";

type ConversationUnreadBadgeProps = Omit<ComponentProps<typeof CountBadge>, "count" | "color"> & {
  readonly spaceId: string;
};

export function ConversationUnreadBadge({ spaceId, ...styles }: ConversationUnreadBadgeProps) {
  const count = useSelector((state) =>
    notificationsSelectors.selectProjectUnreadMessagesCount(state, { projectId: spaceId }),
  );
  return <CountBadge {...styles} count={count} color={colors.whiteFourColor} />;
}
