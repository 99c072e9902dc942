import { EntityStatus } from "@/client/entityEnums";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { isProjectGroupOrDirectChatByType } from "@/models/spaces/projects/Project";
import { viewStateSelectors } from "@/models/spaces/projects/viewStateSelectors";
import { generateConversationId } from "@/store/ids";
import { createKeyedSelector, createSelector } from "@/store/selectors";
import { notificationsDomainSelectors } from "./domainSelectors";
import { ChatNotificationSettingsType, NotificationType } from "./notificationEnums";
import { checkWasNotificationDisplayedBefore } from "./notificationRules";
import { unreadSelectors } from "./unreadSelectors";

const { CONVERSATION_MESSAGE_SENT, HAIL_MENTIONED, USER_MENTIONED } = NotificationType;
const { selectProjectsPeople } = projectsDomainSelectors;
const { selectUnreadNotificationsTypes } = notificationsDomainSelectors;

/** Returns a function that checks whether a conversation is hidden. Spaces are never hidden. */
const selectIsHiddenPredicate = createSelector(
  [
    projectsDomainSelectors.selectProjectTypes,
    selectProjectsPeople,
    projectsDomainSelectors.selectProjectOrganizationIds,
    projectsDomainSelectors.selectIsConversationVisibleDomain,
  ],
  (types, people, organizationIds, visibilities) => (projectId: string) =>
    isProjectGroupOrDirectChatByType(types.get(projectId)) &&
    visibilities.get(
      generateConversationId(people.get(projectId) ?? [], organizationIds.get(projectId) ?? ""),
    ) === false,
);

/** Numbers for a whole workspace, which only the web client shows. */
export const workspaceCounterSelectors = {
  /**
   * Number of new notifications, plus the number of spaces and conversations with unread messages.
   */
  selectWorkspaceUnreadNotificationsAndMessages: createKeyedSelector(
    ["organizationId"],
    [
      unreadSelectors.selectOrganizationUnreadNotificationsChronology,
      selectUnreadNotificationsTypes,
      notificationsDomainSelectors.selectUnreadNotificationsCreationTimestamp,
      unreadSelectors.selectUserWorkspaceLatestNotificationCenterDisplays,
      viewStateSelectors.selectProjectsHaveUnreadMessagesInWorkspace,
      notificationsDomainSelectors.selectChatNotificationSettingsTypeMap,
      projectsDomainSelectors.selectProjectStatuses,
      selectIsHiddenPredicate,
    ],
    (chronology, types, times, displays, unreadProjects, levels, statuses, isHidden) => {
      const isNew = (id: string) =>
        types.get(id) === CONVERSATION_MESSAGE_SENT ||
        !checkWasNotificationDisplayedBefore(displays, types.get(id), times.get(id, 0));
      const isUnread = (hasUnreadMessages: boolean, projectId: string) =>
        hasUnreadMessages &&
        levels.get(projectId) !== ChatNotificationSettingsType.NOTHING &&
        statuses.get(projectId) === EntityStatus.EXISTS &&
        !isHidden(projectId);
      const ids = [...(chronology?.values() ?? [])].flat();
      return ids.filter(isNew).length + unreadProjects.count(isUnread);
    },
  ),

  /** Number of unread messages and mentions in the chats of the user's spaces and conversations. */
  selectChatUnreadNotificationsCounter: createSelector(
    [
      unreadSelectors.selectUnreadNotificationsChronology,
      selectUnreadNotificationsTypes,
      notificationsDomainSelectors.selectNotificationsExternalData,
      selectProjectsPeople,
      usersSelectors.selectCurrentUserId,
      selectIsHiddenPredicate,
    ],
    (chronology, types, dataById, people, currentUserId, isHidden): number =>
      [...(chronology?.values() ?? [])].flat().filter((id) => {
        const { projectId, taskId } = dataById.get(id) ?? {};
        if (!projectId || !people.get(projectId)?.includes(currentUserId ?? "")) return false;
        const type = types.get(id);
        return type === CONVERSATION_MESSAGE_SENT
          ? !isHidden(projectId)
          : !taskId && (type === USER_MENTIONED || type === HAIL_MENTIONED);
      }).length,
  ),
};
