import type { OrganizationProps } from "@/models/workspaces/organizations/selectors";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector } from "@/store/selectors";
import { projectsDomainSelectors, type ProjectProps } from "./domainSelectors";

const {
  selectKanbanScrollLeftDomain,
  selectProjectOrganizationIds,
  selectProjectsHaveUnreadMessages,
  selectSectionsScrollTopDomain,
} = projectsDomainSelectors;

/** Selectors for unread messages and scroll positions. */
export const viewStateSelectors = {
  selectProjectHasUnreadMessages: (state: RootState, { projectId }: ProjectProps) =>
    selectProjectsHaveUnreadMessages(state).get(projectId ?? ""),
  /** Whether any chat has unread messages. Includes other workspaces and muted spaces. */
  selectHasCurrentUserUnreadMessages: (state: RootState) =>
    selectProjectsHaveUnreadMessages(state).includes(true),
  selectProjectsHaveUnreadMessagesInWorkspace: createKeyedSelector(
    ["organizationId"],
    [
      selectProjectsHaveUnreadMessages,
      selectProjectOrganizationIds,
      (_state: RootState, { organizationId }: OrganizationProps) => organizationId,
    ],
    (unread, organizationIds, organizationId) =>
      unread.filter((_isUnread, id) => organizationIds.get(id) === organizationId),
  ),
  selectKanbanScrollLeft: (state: RootState, { projectId }: ProjectProps) =>
    selectKanbanScrollLeftDomain(state).get(projectId ?? ""),
  selectSectionScrollTop: (state: RootState, { sectionId }: { readonly sectionId: string }) =>
    selectSectionsScrollTopDomain(state).get(sectionId),
};
