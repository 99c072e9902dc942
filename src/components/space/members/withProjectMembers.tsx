import { useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { selectIsProjectEditable } from "@/models/spaces/people/projectRights";
import { projectsActions } from "@/models/spaces/projects/actions";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { useDispatch, useSelector } from "@/store/views";

interface ProjectMembersProps {
  readonly projectId: string;
}

export type ProjectMembersViewProps = ReturnType<typeof useProjectMembers>;

/** Users who may edit the space can remove any member. Other users can only leave the space. */
export const withProjectMembers = (View: ComponentType<ProjectMembersViewProps>) =>
  function ProjectMembers({ projectId }: ProjectMembersProps) {
    return <View {...useProjectMembers(projectId)} />;
  };

function useProjectMembers(projectId: string) {
  const dispatch = useDispatch();
  const project = { projectId };
  const isProjectEditable = useSelector((state) => selectIsProjectEditable(state, project));
  const currentUserId = useSelector(usersSelectors.selectCurrentUserId);
  const [userIdToRemove, setUserIdToRemove] = useState<string | null>(null);
  const onRemoveModalClose = () => setUserIdToRemove(null);

  return {
    projectId,
    projectPeople: useSelector((state) => projectsSelectors.selectProjectMembers(state, project)),
    projectColor: useSelector((state) => projectsSelectors.selectProjectColor(state, project)),
    isCurrentUserOrganizationGuest: useSelector(
      organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest,
    ),
    shouldRenderRemoveUser: (userId: string) => isProjectEditable || userId === currentUserId,
    isRemoveModalOpen: userIdToRemove !== null,
    onRemoveModalOpen: setUserIdToRemove,
    onRemoveModalClose,
    onRemoveMember: () => {
      if (userIdToRemove) dispatch(projectsActions.onMemberRemove(projectId, userIdToRemove));
      onRemoveModalClose();
    },
    onNavigateToAddMembers: () => NavigationService.navigate(Routes.PROJECT_MEMBERS_ADD, project),
  };
}
