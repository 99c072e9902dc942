import { useEffect } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useTypedText } from "@/components/common/form/useTypedText";
import { SpaceSettingsForm } from "@/components/space/form/SpaceSettingsForm";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { viewDataActions } from "@/models/loading/actions";
import { projectViewRequestSelectors } from "@/models/loading/selectors";
import { selectIsProjectEditable } from "@/models/spaces/people/projectRights";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useDispatch, useSelector, useStore } from "@/store/views";

interface SpaceProps {
  readonly projectId: string;
}

/** Shows all settings of a space, and lets the user change them. */
export function ManageSpaceScreen({ projectId }: SpaceProps) {
  const space = { projectId };
  useFollowersFetch(projectId);
  const dispatch = useDispatch();
  const name = useTypedText({
    objectId: projectId,
    storedText: useSelector((state) => projectsSelectors.selectProjectName(state, space)),
    onSave: (text) => dispatch(projectsActions.onNameUpdate(projectId, text)),
  });
  const purpose = useTypedText({
    objectId: projectId,
    storedText: useSelector((state) => projectsSelectors.selectProjectDescription(state, space)),
    onSave: (text) => dispatch(projectsActions.onDescriptionUpdate(projectId, text)),
  });
  return (
    <SpaceSettingsForm
      spaceNameInput={name.inputProps}
      spacePurposeInput={purpose.inputProps}
      spaceMembersCount={useSelector(
        (state) => projectsSelectors.selectProjectPeople(state, space).length,
      )}
      spaceColor={useSelector((state) => projectsSelectors.selectProjectColor(state, space))}
      isProjectEditable={useSelector((state) => selectIsProjectEditable(state, space))}
      {...useSpaceFollowing(projectId)}
      onNavigateToSpaceMembers={() =>
        NavigationService.navigate(Routes.MANAGE_SPACE_MEMBERS, space)
      }
      onNavigateToSpaceColor={() => NavigationService.navigate(Routes.MANAGE_SPACE_COLOR, space)}
      onNavigateToSpacePrivacy={() =>
        NavigationService.navigate(Routes.MANAGE_SPACE_PRIVACY, space)
      }
      onNavigateToSpaceChatNotifications={() =>
        NavigationService.navigate(Routes.MANAGE_SPACE_CHAT_NOTIFICATIONS, space)
      }
    />
  );
}

const { selectProjectViewRequestIsRepeatable } = projectViewRequestSelectors;

/** Fetches the space's board if necessary, because only that response contains the followers. */
function useFollowersFetch(projectId: string) {
  const store = useStore();
  useEffect(() => {
    const isUnknown = selectProjectViewRequestIsRepeatable(store.getState(), { projectId });
    if (isUnknown) store.dispatch(viewDataActions.onFetchProjectViewData(projectId));
  }, [projectId, store]);
}

function useSpaceFollowing(projectId: string) {
  const store = useStore();
  const selectIsFollower = projectsSelectors.selectIsCurrentUserProjectFollower;
  return {
    isCurrentUserFollowingSpace: useSelector((state) => selectIsFollower(state, { projectId })),
    onChangeIsCurrentUserFollowingSpace: () => {
      const userId = usersSelectors.selectCurrentUserId(store.getState()) ?? "";
      const { onFollowerAdd, onFollowerRemove } = projectsActions;
      const isFollower = selectIsFollower(store.getState(), { projectId });
      store.dispatch((isFollower ? onFollowerRemove : onFollowerAdd)(projectId, userId));
    },
  };
}
