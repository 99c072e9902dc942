import { Map as Table } from "immutable";
import { sortUserIdsByNames } from "@/models/accounts/users/userNames";
import type { RoleByUserId } from "@/models/spaces/projects/actions";
import { ProjectType } from "@/models/spaces/projects/Project";
import { managerRoles, ProjectPeopleRole } from "@/models/spaces/projects/projectEnums";
import type { Ids } from "@/store/lists";

export function getProjectTypeByPeople(
  people: Ids | null | undefined,
  isConversation: boolean,
): ProjectType {
  if (!isConversation) return ProjectType.PROJECT;
  return people && people.length > 2 ? ProjectType.GROUP_CHAT : ProjectType.DIRECT_CHAT;
}

/**
 * Returns members of a new space or conversation for the store and the request. Without `people`,
 * the user is the only member and manager. All `people` are plain members, even the user.
 */
export function prepareProjectPeople(
  people: Ids | null | undefined,
  userId: string,
  projectId: string,
) {
  const manager = [userId, ProjectPeopleRole.MANAGER] as const;
  const members = people?.map((id) => [id, ProjectPeopleRole.MEMBER] as const) ?? [];
  const entries = members.length > 0 ? members : [manager];
  return {
    projectPeopleIds: entries.map(([id]) => id),
    projectPeopleRole: Table<string, string>([manager, ...members]),
    rawProjectPeople: entries.map(([id, role]) => ({ userId: id, role, projectId })),
  };
}

/** Sorts members by name, with the managers of the space first. */
export function sortProjectMembers(
  userIds: Ids,
  roles: RoleByUserId,
  names: Table<string, string>,
): Ids {
  const byName = sortUserIdsByNames(userIds, names);
  const isManager = (id: string) => managerRoles.includes(roles.get(id) ?? "");
  return [...byName.filter(isManager), ...byName.filter((id) => !isManager(id))];
}
