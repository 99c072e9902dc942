import { Map as Table } from "immutable";
import { selectCurrentUserConversationsProjectIds } from "@/models/spaces/conversations/ownConversations";
import { spaceSelectors } from "@/models/spaces/finding/spaceSelectors";
import { selectCurrentUserAccessibleProjectIds } from "@/models/spaces/people/accessibleProjects";
import {
  projectsDomainSelectors,
  type ProjectProps,
} from "@/models/spaces/projects/domainSelectors";
import {
  organizationsSelectors,
  type OrganizationProps,
} from "@/models/workspaces/organizations/selectors";
import type { RootState } from "@/store/rootState";
import { createKeyedSelector, createSelector } from "@/store/selectors";
import { notificationsDomainSelectors } from "./domainSelectors";
import { ChatNotificationSettingsType, NotificationType } from "./notificationEnums";
import {
  checkWasNotificationDisplayedBefore,
  getProjectUnreadMessagesCount,
  getUserLatestNotificationCenterDisplays,
  hasAccessToNotification,
} from "./notificationRules";

interface ObjectProps {
  /** Id of a space, conversation or card. */
  readonly objectId: string;
}
interface BadgeProps {
  readonly includedNotificationTypes?: readonly NotificationType[];
}

const {
  selectChatNotificationSettingsTypeMap,
  selectNotificationsExternalData,
  selectUnreadNotificationsChronologyDomain,
  selectUnreadNotificationsCreationTimestamp,
  selectUnreadNotificationsTypes,
  selectUserLatestNotificationCenterDisplaysDomain,
} = notificationsDomainSelectors;
const { selectCurrentOrganizationId } = organizationsSelectors;
const { selectAvailableVisibleSpacesIds } = spaceSelectors;

const selectOrganizationUnreadNotificationsChronology = (
  state: RootState,
  { organizationId }: OrganizationProps,
) =>
  organizationId ? selectUnreadNotificationsChronologyDomain(state).get(organizationId) : undefined;

const selectUnreadNotificationsChronology = (state: RootState) =>
  selectOrganizationUnreadNotificationsChronology(state, {
    organizationId: selectCurrentOrganizationId(state),
  });

const selectObjectChronology = (state: RootState, { objectId }: ObjectProps) =>
  selectUnreadNotificationsChronology(state)?.get(objectId);

const selectUnreadNotificationsCount = (state: RootState, props: ObjectProps) =>
  selectObjectChronology(state, props)?.length ?? 0;

const selectUserWorkspaceLatestNotificationCenterDisplays = (
  state: RootState,
  { organizationId }: OrganizationProps,
) =>
  getUserLatestNotificationCenterDisplays(
    selectUserLatestNotificationCenterDisplaysDomain(state),
    organizationId,
  );

const selectUserCurrentWorkspaceLatestNotificationCenterDisplays = (state: RootState) =>
  selectUserWorkspaceLatestNotificationCenterDisplays(state, {
    organizationId: selectCurrentOrganizationId(state),
  });

const selectChatNotificationSettingsType = (state: RootState, { objectId }: ObjectProps) =>
  selectChatNotificationSettingsTypeMap(state).get(
    objectId,
    ChatNotificationSettingsType.ONLY_MENTIONS,
  );

const selectIsChatMuted = (state: RootState, props: ObjectProps) =>
  selectChatNotificationSettingsType(state, props) === ChatNotificationSettingsType.NOTHING;

/** Selectors for unread notifications and messages, and for their numbers in badges. */
export const unreadSelectors = {
  selectUnreadNotificationsChronology,
  selectOrganizationUnreadNotificationsChronology,
  selectObjectChronology,
  selectUnreadNotificationsCount,
  selectAreThereUnreadObjectNotifications: (state: RootState, props: ObjectProps) =>
    selectUnreadNotificationsCount(state, props) > 0,

  selectUserWorkspaceLatestNotificationCenterDisplays,
  selectUserCurrentWorkspaceLatestNotificationCenterDisplays,
  /** Number on the bell icon: notifications since the user last opened the notification center. */
  selectAllUnreadNotificationsSinceLastDisplayCount: createKeyedSelector(
    ["includedNotificationTypes"],
    [
      selectUnreadNotificationsChronology,
      selectUnreadNotificationsTypes,
      selectUnreadNotificationsCreationTimestamp,
      selectNotificationsExternalData,
      selectUserCurrentWorkspaceLatestNotificationCenterDisplays,
      selectCurrentUserAccessibleProjectIds,
      (_state: RootState, { includedNotificationTypes }: BadgeProps) => includedNotificationTypes,
    ],
    (chronology, types, times, dataById, displays, accessibleProjectIds, included) => {
      const counts = (type: NotificationType | undefined) =>
        included
          ? type !== undefined && included.includes(type)
          : type !== NotificationType.CONVERSATION_MESSAGE_SENT;
      return [...(chronology?.values() ?? [])]
        .flat()
        .filter(
          (id) =>
            counts(types.get(id)) &&
            hasAccessToNotification(accessibleProjectIds, dataById.get(id)) &&
            !checkWasNotificationDisplayedBefore(displays, types.get(id), times.get(id, 0)),
        ).length;
    },
  ),

  selectProjectUnreadMessagesCount: (state: RootState, { projectId }: ProjectProps) =>
    getProjectUnreadMessagesCount(
      projectId ?? "",
      selectUnreadNotificationsChronology(state),
      selectUnreadNotificationsTypes(state),
    ),
  selectConversationsUnreadMessagesCount: createSelector(
    [
      selectCurrentUserConversationsProjectIds,
      selectUnreadNotificationsChronology,
      selectUnreadNotificationsTypes,
    ],
    (projectIds, chronology, types): Table<string, number> =>
      Table(
        chronology &&
          projectIds.map((id) => [id, getProjectUnreadMessagesCount(id, chronology, types)]),
      ),
  ),
  selectAllVisibleSpacesAndConversationsUnreadMessagesCount: createSelector(
    [
      selectAvailableVisibleSpacesIds,
      selectCurrentUserConversationsProjectIds,
      selectUnreadNotificationsChronology,
      selectUnreadNotificationsTypes,
    ],
    (spaceIds, conversationIds, chronology, types) =>
      [...spaceIds, ...conversationIds]
        .map((id) => getProjectUnreadMessagesCount(id, chronology, types))
        .reduce((sum, count) => sum + count, 0),
  ),
  selectSpacesHaveUnreadMessages: (state: RootState) =>
    selectAvailableVisibleSpacesIds(state).some(
      (objectId) =>
        projectsDomainSelectors.selectProjectsHaveUnreadMessages(state).get(objectId) &&
        !selectIsChatMuted(state, { objectId }),
    ),

  selectChatNotificationSettingsType,
  selectIsChatMuted,
};
