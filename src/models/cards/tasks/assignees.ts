import type { Map as Table } from "immutable";
import { EMPTY_FILTER_OPTION } from "@/models/cards/filters/filterEnums";
import type { Ids } from "@/store/lists";
import { compareTexts } from "@/store/texts";
import type { RoleByUserId } from "./actions";
import type { Lookup } from "./lookup";
import { TaskPeopleRole } from "./taskEnums";

const none: Ids = [];

export function getTaskAssigneeIdsFromTaskPeopleRole(
  taskId: string,
  taskPeopleRole: Lookup<RoleByUserId>,
): Ids {
  const roles = taskPeopleRole.get(taskId);
  return roles ? [...roles.keys()].filter((id) => roles.get(id) === TaskPeopleRole.ASSIGNEE) : none;
}

export const getUniqueAssigneeIdsForTaskIds = (
  taskIds: Ids | undefined,
  taskPeopleRole: Lookup<RoleByUserId>,
): Ids => [
  ...new Set(taskIds?.flatMap((id) => getTaskAssigneeIdsFromTaskPeopleRole(id, taskPeopleRole))),
];

/** Sorts users by name, with the current user first and the option "none" last. */
export function sortTaskAssignees(
  userIds: Ids,
  names: Table<string, string>,
  currentUserId: string | null | undefined,
): Ids {
  const rankOf = (id: string) => {
    if (id === currentUserId) return 0;
    return id === EMPTY_FILTER_OPTION ? 2 : 1;
  };
  return [...userIds].sort(
    (a, b) => rankOf(a) - rankOf(b) || compareTexts(names.get(a) ?? "", names.get(b) ?? ""),
  );
}
