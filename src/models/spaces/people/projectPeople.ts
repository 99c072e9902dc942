import { Map as Table } from "immutable";
import { sortUserIdsByNames } from "@/models/accounts/users/userNames";
import type { PeopleRoles } from "@/models/spaces/projects/actions";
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
 * The people of a new project, for the store and for the service. Whoever makes a space alone manages
 * it; where people are given all are members, the maker among them, too.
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

/** By name, those who manage the space before the others. */
export function sortProjectMembers(
  userIds: Ids,
  roles: PeopleRoles,
  names: Table<string, string>,
): Ids {
  const byName = sortUserIdsByNames(userIds, names);
  const isManager = (id: string) => managerRoles.includes(roles.get(id) ?? "");
  return [...byName.filter(isManager), ...byName.filter((id) => !isManager(id))];
}
