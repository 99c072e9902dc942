import { useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { searchUserIdsByText } from "@/components/common/people/userSearch";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { projectsActions } from "@/models/spaces/projects/actions";
import { ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import { projectsSelectors } from "@/models/spaces/selectors";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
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
  const [text, onChangeText] = useState("");
  const candidates = useCandidates(projectId);
  const searchNames = useSelector(usersSelectors.selectUsersSearchName);
  return {
    text,
    onChangeText,
    userIds: text
      ? searchUserIdsByText(
          searchNames.filter((_name, id) => candidates.has(id)),
          text,
        )
      : [...candidates],
    projectColor: useSelector((state) => projectsSelectors.selectProjectColor(state, project)),
    onAddUserToProject: (userId: string) => {
      dispatch(projectsActions.onMemberAdd(projectId, userId, ProjectPeopleRole.MEMBER));
      NavigationService.navigate(Routes.PROJECT_MEMBERS, project);
    },
  };
}

/** The active people of the workspace who are not in the space. Guests are invited in another way. */
function useCandidates(projectId: string): ReadonlySet<string> {
  const active = useSelector(organizationPeopleSelectors.selectCurrentOrganizationActivePeople);
  const guests = useSelector(organizationPeopleSelectors.selectCurrentOrganizationAllGuestUserIds);
  const people = useSelector((state) =>
    projectsSelectors.selectProjectPeople(state, { projectId }),
  );
  const excluded = new Set([...guests, ...people]);
  return new Set(active.filter((id) => !excluded.has(id)));
}
