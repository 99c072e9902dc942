import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { listsSelectors } from "@/models/cards/lists/selectors";
import { tasksActions } from "@/models/cards/tasks/actions";
import { tasksSelectors } from "@/models/cards/tasks/selectors";
import { navigationActions } from "@/models/navigation/actions";
import { navigationSelectors } from "@/models/navigation/selectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useDispatch, useSelector } from "@/store/views";

/**
 * Returns whether the options of the open card are visible. The store holds this, because the
 * button in the header and the card's screen both need it.
 */
export function useCardOptionsVisibility() {
  const dispatch = useDispatch();
  return {
    isVisible: useSelector(navigationSelectors.selectIsCardMoreOptionsActionSheetOpened),
    onChangeVisibility: (isVisible: boolean) =>
      dispatch(navigationActions.onSetIsCardMoreOptionsActionSheetOpened(isVisible)),
  };
}

/** Returns whether the user follows a card, either directly or through its list or space. */
export function useCardFollowing(taskId: string) {
  const dispatch = useDispatch();
  const card = { taskId };
  const currentUserId = useSelector(usersSelectors.selectCurrentUserId) ?? "";
  return {
    isFollowingSpace: useSelector((state) =>
      projectsSelectors.selectIsCurrentUserProjectFollower(state, {
        projectId: tasksSelectors.selectProjectIdByTaskId(state, card),
      }),
    ),
    isFollowingList: useSelector((state) =>
      listsSelectors.selectIsCurrentUserListFollower(state, {
        listId: listsSelectors.selectListIdByTaskId(state, card) ?? "",
      }),
    ),
    isFollowingCard: useSelector((state) =>
      tasksSelectors.selectIsCurrentUserTaskFollower(state, card),
    ),
    onFollow: () => dispatch(tasksActions.onAddUserToTaskFollowers(taskId, currentUserId)),
    onUnfollow: () => dispatch(tasksActions.onRemoveUserFromTaskFollowers(taskId, currentUserId)),
  };
}

/** Returns a function that archives the card and opens the card's space. */
export function useArchiveCard(taskId: string) {
  const dispatch = useDispatch();
  const projectId = useSelector((state) =>
    tasksSelectors.selectProjectIdByTaskId(state, { taskId }),
  );
  return () => {
    dispatch(tasksActions.onArchiveTask(taskId));
    NavigationService.navigate(Routes.PROJECT, { projectId: projectId ?? "" });
  };
}
