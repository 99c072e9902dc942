import { FollowSwitch } from "@/components/common/FollowSwitch";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { listsActions } from "@/models/cards/lists/actions";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useDispatch, useSelector } from "@/store/views";

/**
 * Lets the user follow a list. If the user follows the whole space, the switch is on and disabled.
 */
export function FollowListSwitch({ listId }: { readonly listId: string }) {
  const { listColor, currentUserId, isFollowingList, isFollowingSpace } = useListFollowing(listId);
  const dispatch = useDispatch();
  const getLabel = () => {
    if (isFollowingSpace) return "Following Space";
    return isFollowingList ? "Following List" : "Follow List";
  };
  return (
    <FollowSwitch
      value={isFollowingList || isFollowingSpace}
      isDisabled={isFollowingSpace}
      color={listColor}
      getLabel={getLabel}
      onValueChange={(isOn) =>
        dispatch(
          isOn
            ? listsActions.onAddUserToTaskListFollowers(listId, currentUserId)
            : listsActions.onRemoveUserFromTaskListFollowers(listId, currentUserId),
        )
      }
    />
  );
}

const useListFollowing = (listId: string) => ({
  listColor: useSelector((state) => listsSelectors.selectListColor(state, { listId })),
  currentUserId: useSelector(usersSelectors.selectCurrentUserId) ?? "",
  isFollowingList: useSelector((state) =>
    listsSelectors.selectIsCurrentUserListFollower(state, { listId }),
  ),
  isFollowingSpace: useSelector((state) =>
    projectsSelectors.selectIsCurrentUserProjectFollower(state, {
      projectId: listsSelectors.selectProjectIdByListId(state, { listId }),
    }),
  ),
});
