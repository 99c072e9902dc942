import { useEffect } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useTypedText } from "@/components/common/form/useTypedText";
import { SpaceSettingsForm } from "@/components/space/form/SpaceSettingsForm";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { createSpaceActions } from "@/models/spaces/createSpace/actions";
import { createSpaceSelectors } from "@/models/spaces/createSpace/selectors";
import { getRandomProjectColor } from "@/models/spaces/projects/ProjectColors";
import type { AnyAction } from "@/store/actions";
import { useDispatch, useSelector } from "@/store/views";

/** Form for a new space. Its data is cleared when the user leaves the screen. */
export function CreateSpaceScreen() {
  const dispatch = useDispatch();
  const currentUserId = useSelector(usersSelectors.selectCurrentUserId);
  useEffect(() => {
    if (currentUserId) dispatch(createSpaceActions.onAddSpaceMember(currentUserId));
    dispatch(createSpaceActions.onChangeSpaceColor(getRandomProjectColor()));
    return () => void dispatch(createSpaceActions.onResetCreateSpaceData());
  }, [currentUserId, dispatch]);

  const isFollowing = useSelector(createSpaceSelectors.selectIsCurrentUserFollowingSpace);
  return (
    <SpaceSettingsForm
      isSpaceBeingCreated
      spaceNameInput={useNewSpaceInput(
        useSelector(createSpaceSelectors.selectSpaceName),
        createSpaceActions.onChangeSpaceName,
      )}
      spacePurposeInput={useNewSpaceInput(
        useSelector(createSpaceSelectors.selectSpacePurpose),
        createSpaceActions.onChangeSpacePurpose,
      )}
      spaceMembersCount={useSelector(createSpaceSelectors.selectSpaceMembersCount)}
      spaceColor={useSelector(createSpaceSelectors.selectSpaceColor)}
      isCurrentUserFollowingSpace={isFollowing}
      onChangeIsCurrentUserFollowingSpace={() =>
        dispatch(createSpaceActions.onChangeIsCurrentUserFollowingSpace(!isFollowing))
      }
      onNavigateToSpaceMembers={() => NavigationService.navigate(Routes.CREATE_SPACE_MEMBERS)}
      onNavigateToSpaceColor={() => NavigationService.navigate(Routes.CREATE_SPACE_COLOR)}
      onNavigateToSpacePrivacy={() => NavigationService.navigate(Routes.CREATE_SPACE_PRIVACY)}
    />
  );
}

/** Copies each typed text to the store, where the "Create" button in the header reads the text. */
function useNewSpaceInput(storedText: string, change: (text: string) => AnyAction) {
  const dispatch = useDispatch();
  const { inputProps } = useTypedText({ objectId: "new space", storedText });
  return {
    ...inputProps,
    onChangeText: (text: string) => {
      inputProps.onChangeText(text);
      dispatch(change(text));
    },
  };
}
