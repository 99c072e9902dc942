import { i18n } from "@/i18n/i18nSetup";
import { limitCombiningMarks } from "@/i18n/limitCombiningMarks";
import { usersSelectors } from "@/models/accounts/users/selectors";
import {
  projectsDomainSelectors,
  type ProjectProps,
} from "@/models/spaces/projects/domainSelectors";
import { isProjectDirectChat, isProjectGroupChat } from "@/models/spaces/projects/Project";
import { projectFieldSelectors } from "@/models/spaces/projects/projectFieldSelectors";
import type { RootState } from "@/store/rootState";
import { getUserName } from "./conversations";

export function selectChatMessagePlaceholder(state: RootState, props: ProjectProps): string {
  const project = projectFieldSelectors.selectProject(state, props);
  if (!project) return i18n.t("newMessagePlaceholder");
  const people = projectsDomainSelectors.selectProjectPeople(state, props);
  const users = usersSelectors.selectUsersData(state);
  const currentUserId = usersSelectors.selectCurrentUserId(state);
  const others = people.filter((id) => id !== currentUserId);
  if (isProjectDirectChat(project)) {
    if (people.length > 0 && others.length === 0) return i18n.t("Jot something down.");
    const partner = users.get(others[0] ?? "");
    return partner ? formatPlaceholder(getUserName(partner)) : i18n.t("newMessagePlaceholder");
  }
  if (project.name || !isProjectGroupChat(project)) return formatPlaceholder(project.name);
  return formatPlaceholder(others.map((id) => getUserName(users.get(id)) ?? "").join(", "));
}

const formatPlaceholder = (target = "") =>
  i18n.t("Message {{target}}", { target: limitCombiningMarks(target) });
