import type { ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useUserSearch } from "@/components/common/people/useUserSearch";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import type { Ids } from "@/store/lists";
import { useDispatch, useSelector } from "@/store/views";

interface ProjectMembersAddProps {
  readonly projectId: string;
}

export type ProjectMembersAddViewProps = ReturnType<typeof useProjectMembersAdd>;

export const withProjectMembersAdd = (View: ComponentType<ProjectMembersAddViewProps>) =>
  function ProjectMembersAdd({ projectId }: ProjectMembersAddProps) {
    return <View {...useProjectMembersAdd(projectId)} />;
  };

function useProjectMembersAdd(projectId: string) {
  const dispatch = useDispatch();
  const project = { projectId };
  const { inputValue, ...search } = useUserSearch(...useMemberCandidates(projectId));
  return {
    text: inputValue,
    ...search,
    projectColor: useSelector((state) => projectsSelectors.selectProjectColor(state, project)),
    onAddUserToProject: (userId: string) => {
      dispatch(projectsActions.onMemberAdd(projectId, userId, ProjectPeopleRole.MEMBER));
      NavigationService.navigate(Routes.PROJECT_MEMBERS, project);
    },
  };
}

/**
 * Returns the users who can be added to a space, and the users whom the search must leave out.
 * Guests are left out, because they need an invitation.
 */
function useMemberCandidates(projectId: string): [candidates: Ids, excluded: Ids] {
  const active = useSelector(organizationPeopleSelectors.selectCurrentOrganizationActivePeople);
  const guests = useSelector(organizationPeopleSelectors.selectCurrentOrganizationAllGuestUserIds);
  const people = useSelector((state) =>
    projectsSelectors.selectProjectPeople(state, { projectId }),
  );
  const excluded = [...guests, ...people];
  return [active.filter((id) => !excluded.includes(id)), excluded];
}
