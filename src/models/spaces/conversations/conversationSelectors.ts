import { OrderedMap } from "immutable";
import { EntityStatus } from "@/client/entityEnums";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { compareNames, sortUserIdsByNames } from "@/models/accounts/users/userNames";
import { getProjectTypeByPeople } from "@/models/spaces/people/projectPeople";
import { projectsDomainSelectors } from "@/models/spaces/projects/domainSelectors";
import { OrganizationPeopleRole } from "@/models/workspaces/organizations/organizationEnums";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { generateConversationId } from "@/store/ids";
import { pushUniqToList, type Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createSelector, createValueEqualSelector } from "@/store/selectors";
import { conversationIdSelectors, type ConversationProps } from "./conversationIdSelectors";
import type { ConversationDescriptor } from "./conversations";
import { selectCurrentUserConversationsProjectIds } from "./ownConversations";

const { selectIsConversationVisibleDomain } = projectsDomainSelectors;
const { selectCurrentUserId, selectUsersName } = usersSelectors;
const { selectCurrentOrganizationId, selectUsersStatusInCurrentOrganization } =
  organizationsSelectors;
const { selectCurrentOrganizationUserIds } = organizationPeopleSelectors;

type ConversationIds = Pick<ConversationDescriptor, "conversationId" | "projectId">;

/**
 * Returns a function that checks whether the side menu lists a conversation. Conversations that the
 * user has hidden are listed only while they have unread messages.
 */
const selectIsListedPredicate = createSelector(
  [selectIsConversationVisibleDomain, projectsDomainSelectors.selectProjectsHaveUnreadMessages],
  (visibilities, unread) =>
    ({ conversationId, projectId = "" }: ConversationIds) =>
      visibilities.get(conversationId) !== false || unread.get(projectId) === true,
);

const selectDescriptorFactory = createSelector(
  [selectCurrentUserId, organizationsSelectors.selectCurrentOrganizationActivePeopleRole],
  (currentUserId, roles) =>
    (conversation: Omit<ConversationDescriptor, "type" | "isGuestConversation">) => {
      const { people } = conversation;
      const partnerId = people.find((id) => id !== currentUserId) ?? "";
      return {
        ...conversation,
        type: getProjectTypeByPeople(people, true),
        isGuestConversation:
          people.length <= 2 && roles.get(partnerId) === OrganizationPeopleRole.GUEST,
      };
    },
);

/** Conversations by conversation id, if all members are workspace users (active or deactivated). */
const selectExistingConversations = createValueEqualSelector(
  [
    selectCurrentUserConversationsProjectIds,
    projectsDomainSelectors.selectProjectsPeople,
    selectCurrentOrganizationUserIds,
    selectCurrentOrganizationId,
    conversationIdSelectors.selectConversationsName,
    conversationIdSelectors.selectProjectIdsByConversationIds,
    selectDescriptorFactory,
  ],
  (ownIds, peopleByProject, userIds, organizationId, names, projectIds, describe) => {
    const known = new Set(userIds);
    return OrderedMap(
      ownIds.flatMap((ownId) => {
        const people = peopleByProject.get(ownId) ?? [];
        if (!people.every((id) => known.has(id))) return [];
        const conversationId = generateConversationId(people, organizationId ?? "");
        const projectId = projectIds.get(conversationId);
        const name = names.get(conversationId) ?? "";
        return [[conversationId, describe({ conversationId, projectId, people, name })] as const];
      }),
    );
  },
);

const selectListedConversations = createValueEqualSelector(
  [selectExistingConversations, selectIsListedPredicate],
  (descriptors, isShown) => descriptors.filter(isShown),
);

/** Direct chats with every user of the workspace, including chats that do not exist yet. */
const selectPossibleDirectChats = createValueEqualSelector(
  [
    selectCurrentUserId,
    selectCurrentOrganizationUserIds,
    selectCurrentOrganizationId,
    selectUsersStatusInCurrentOrganization,
    selectUsersName,
    conversationIdSelectors.selectProjectIdsByConversationIds,
    selectDescriptorFactory,
  ],
  (currentUserId, userIds, organizationId, statuses, names, projectIds, describe) =>
    OrderedMap(
      userIds.flatMap((userId) => {
        const people = [...new Set([currentUserId ?? "", userId])];
        const conversationId = generateConversationId(people, organizationId ?? "");
        const projectId = projectIds.get(conversationId);
        // Include a deactivated user only if the chat exists, so its messages can still be read.
        if (!projectId && statuses.get(userId) !== EntityStatus.EXISTS) return [];
        const name = names.get(userId) ?? "";
        return [[conversationId, describe({ conversationId, projectId, people, name })] as const];
      }),
    ),
);

const selectGeneratedConversationDescriptors = createValueEqualSelector(
  [selectPossibleDirectChats, selectIsListedPredicate],
  (descriptors, isShown) => descriptors.filter(isShown),
);

const selectConversationDescriptors = createSelector(
  [selectListedConversations, selectGeneratedConversationDescriptors],
  (existing, generated) => existing.merge(generated),
);

/** The user's chat for private notes, then all other conversations in the order of their names. */
const selectSortedConversationDescriptors = createValueEqualSelector(
  [selectConversationDescriptors],
  (descriptors): readonly ConversationDescriptor[] => {
    const all = [...descriptors.values()];
    const own = all.find(({ people }) => people.length === 1);
    const others = all
      .filter(({ people }) => people.length > 1)
      .sort((a, b) => compareNames(a.name, b.name));
    return own ? [own, ...others] : others;
  },
);

const noIds: Ids = [];

const selectConversationPeople = (state: RootState, { conversationId }: ConversationProps): Ids =>
  selectConversationDescriptors(state).get(conversationId ?? "")?.people ?? noIds;

/** Selectors for the conversations in the side menu. */
export const conversationSelectors = {
  selectCurrentUserConversationsProjectIds,
  selectExistingConversationDescriptors: (
    state: RootState,
    props?: { readonly shouldIncludeInvisibleConversations?: boolean },
  ) =>
    props?.shouldIncludeInvisibleConversations
      ? selectExistingConversations(state)
      : selectListedConversations(state),
  selectGeneratedConversationDescriptors,
  selectConversationDescriptors,
  selectSortedConversationDescriptors,
  selectFirstConversationId: (state: RootState) =>
    selectSortedConversationDescriptors(state)[0]?.conversationId ?? null,

  selectConversationPeople,
  selectConversationType: (state: RootState, { conversationId }: ConversationProps) =>
    selectConversationDescriptors(state).get(conversationId ?? "")?.type,
  selectDirectChatPartner: (state: RootState, props: ConversationProps) => {
    const currentUserId = selectCurrentUserId(state);
    return (
      selectConversationPeople(state, props).find((id) => id !== currentUserId) ?? currentUserId
    );
  },
  /**
   * True if the user has chosen to list the conversation in the side menu, false if the user has
   * hidden it there. Undefined if the user has done neither.
   */
  selectIsConversationVisible: (state: RootState, { conversationId }: ConversationProps) =>
    selectIsConversationVisibleDomain(state).get(conversationId ?? ""),

  /** Ids of all workspace users, sorted by name. Includes deactivated users and the app's user. */
  selectAllDirectConversationUserIds: createValueEqualSelector(
    [selectCurrentOrganizationUserIds, selectCurrentUserId, selectUsersName],
    (userIds, currentUserId, names) =>
      sortUserIdsByNames(pushUniqToList(userIds, currentUserId ?? ""), names),
  ),
  /** Like `selectAllDirectConversationUserIds`, but without deactivated users. */
  selectAvailableDirectConversationUserIds: createValueEqualSelector(
    [
      selectCurrentOrganizationUserIds,
      selectUsersStatusInCurrentOrganization,
      selectCurrentUserId,
      selectUsersName,
    ],
    (userIds, statuses, currentUserId, names) => {
      const active = userIds.filter((id) => statuses.get(id) === EntityStatus.EXISTS);
      return sortUserIdsByNames(pushUniqToList(active, currentUserId ?? ""), names);
    },
  ),
};
