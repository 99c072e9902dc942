import { FollowSwitch } from "@/components/common/FollowSwitch";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { useSelector } from "@/store/views";
import { useCardFollowing } from "./useCardOptions";

/** Lets the user follow a card. Disabled for assignees, because they can't stop following it. */
export function FollowCardSwitch({ taskId }: { readonly taskId: string }) {
  const { isFollowingSpace, isFollowingList, isFollowingCard, onFollow, onUnfollow } =
    useCardFollowing(taskId);
  const color = useSelector((state) => tasksSelectors.selectTaskColor(state, { taskId }));
  const isAssigned = useSelector((state) =>
    tasksSelectors.selectIsCurrentUserAssignedToTask(state, { taskId }),
  );
  const getLabel = () => {
    if (isFollowingSpace) return "Following Space";
    if (isFollowingList) return "Following List";
    return isFollowingCard ? "Following Card" : "Follow Card";
  };
  return (
    <FollowSwitch
      value={isFollowingSpace || isFollowingList || isFollowingCard}
      isDisabled={isFollowingSpace || isFollowingList || isAssigned}
      color={color}
      getLabel={getLabel}
      onValueChange={(isOn) => (isOn ? onFollow() : onUnfollow())}
    />
  );
}
