import { useState } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { HeaderButton } from "@/components/common/header/HeaderButton";
import { useUserSearch } from "@/components/common/people/useUserSearch";
import { AddMemberView } from "@/components/common/settings/AddMemberView";
import {
  MemberRemovalModal,
  selectHasOneMemberAndIsPrivate,
} from "@/components/space/members/MemberRemovalModal";
import { RemovableMembers } from "@/components/space/members/RemovableMembers";
import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { selectIsProjectEditable } from "@/models/spaces/people/projectRights";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import { projectsSelectors } from "@/models/spaces/selectors";
import { useDispatch, useSelector } from "@/store/views";

interface SpaceProps {
  readonly projectId: string;
}

export function ManageSpaceMembersScreen({ projectId }: SpaceProps) {
  const dispatch = useDispatch();
  const currentUserId = useSelector(usersSelectors.selectCurrentUserId);
  const isLastMember = useSelector((state) => selectHasOneMemberAndIsPrivate(state, { projectId }));
  const [userIdToConfirm, setUserIdToConfirm] = useState<string | null>(null);
  const remove = (userId: string) => {
    dispatch(projectsActions.onMemberRemove(projectId, userId));
    // If the user has left the space, open another space.
    if (userId === currentUserId) NavigationService.reset(Routes.PROJECT_LOADER);
  };
  return (
    <>
      <RemovableMembers
        userIds={useSelector((state) =>
          projectsSelectors.selectProjectPeople(state, { projectId }),
        )}
        isProjectEditable={useSelector((state) => selectIsProjectEditable(state, { projectId }))}
        onRemove={isLastMember ? setUserIdToConfirm : remove}
      />
      <MemberRemovalModal
        projectId={projectId}
        isVisible={userIdToConfirm !== null}
        onClose={() => setUserIdToConfirm(null)}
        onDelete={() => {
          setUserIdToConfirm(null);
          if (userIdToConfirm) remove(userIdToConfirm);
        }}
      />
    </>
  );
}

export function ManageSpaceMembersHeaderButton({ projectId }: SpaceProps) {
  const isEditable = useSelector((state) => selectIsProjectEditable(state, { projectId }));
  if (!isEditable) return null;
  return (
    <HeaderButton
      text={i18n.t("Add")}
      onPress={() => NavigationService.navigate(Routes.MANAGE_SPACE_MEMBER_ADD, { projectId })}
    />
  );
}

export function ManageSpaceMemberAddScreen({ projectId }: SpaceProps) {
  const dispatch = useDispatch();
  const search = useUserSearch(
    useSelector((state) =>
      projectsSelectors.selectInvitableOrganizationMembers(state, { projectId }),
    ),
    useSelector((state) => projectsSelectors.selectProjectPeople(state, { projectId })),
  );
  return (
    <AddMemberView
      {...search}
      emptyUserListMessage={i18n.t("No users to add to space")}
      onItemPress={(userId) =>
        dispatch(projectsActions.onMemberAdd(projectId, userId, ProjectPeopleRole.MEMBER))
      }
    />
  );
}
