import { Map as Table } from "immutable";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { userListSelectors } from "@/models/accounts/users/userListSelectors";
import { selectConversationsData } from "@/models/spaces/people/accessibleProjects";
import {
  projectsDomainSelectors,
  type ProjectProps,
} from "@/models/spaces/projects/domainSelectors";
import { idsToValues } from "@/models/spaces/projects/tables";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { generateConversationId } from "@/store/ids";
import type { Ids } from "@/store/lists";
import type { RootState } from "@/store/rootState";
import { createValueEqualSelector } from "@/store/selectors";
import { getConversationName } from "./conversations";

export interface ConversationProps {
  readonly conversationId: string | null | undefined;
}

const { selectProjectPeople, selectProjectsPeople } = projectsDomainSelectors;
const { selectCurrentUserId, selectUsersData } = usersSelectors;
const { selectCurrentOrganizationId } = organizationsSelectors;

/**
 * Maps conversation ids to project ids. A conversation id is computed from the members, so two
 * conversations can share it. Every device then uses the one with the lower project id.
 */
const selectProjectIdsByConversationIds = createValueEqualSelector(
  [selectConversationsData, selectProjectsPeople, selectCurrentOrganizationId],
  (conversations, peopleByProject, organizationId) =>
    Table(
      [...conversations.values()]
        .flatMap((conversation) => {
          const people = peopleByProject.get(conversation.id);
          return people && organizationId && conversation.organizationId === organizationId
            ? [[generateConversationId(people, organizationId), conversation.id] as const]
            : [];
        })
        .sort(([, id], [, other]) => (id < other ? 1 : -1)), // if a key occurs twice, the last entry counts
    ),
);

const selectProjectIdByConversationId = (state: RootState, { conversationId }: ConversationProps) =>
  selectProjectIdsByConversationIds(state).get(conversationId ?? "");

const selectConversationIdByProjectId = (state: RootState, props: ProjectProps): string =>
  generateConversationId(
    selectProjectPeople(state, props),
    selectCurrentOrganizationId(state) ?? "",
  );

/** Names by conversation id. The default is the names of the conversation's other members. */
const selectConversationsName = createValueEqualSelector(
  [
    selectConversationsData,
    selectProjectsPeople,
    selectUsersData,
    selectCurrentUserId,
    selectCurrentOrganizationId,
  ],
  (conversations, peopleByProject, users, currentUserId, organizationId) => {
    const places = new Map([...users.keys()].map((id, place) => [id, place]));
    const placeOf = (userId: string) => places.get(userId) ?? 0;
    return Table(
      [...conversations.values()].flatMap(({ id, name }) => {
        const people = [...new Set(peopleByProject.get(id))];
        if (people.length === 0) return [];
        const others = people.filter((userId) => userId !== currentUserId);
        const named = (others.length > 0 ? others : people).sort((a, b) => placeOf(a) - placeOf(b));
        return [
          [
            generateConversationId(people, organizationId ?? ""),
            name || getConversationName(idsToValues(named, users)),
          ] as const,
        ];
      }),
    );
  },
);

const selectConversationName = (state: RootState, { conversationId }: ConversationProps) =>
  selectConversationsName(state).get(conversationId ?? "");

/** Conversations have a project id, like spaces, and an id computed from members and workspace. */
export const conversationIdSelectors = {
  selectProjectIdsByConversationIds,
  selectProjectIdByConversationId,
  selectIsConversationExist: (state: RootState, props: ConversationProps) =>
    selectProjectIdByConversationId(state, props) !== undefined,
  /** Converts a conversation id to a project id, and returns any other id unchanged. */
  selectProjectIdByObjectId: (state: RootState, { objectId }: { readonly objectId: string }) =>
    selectProjectIdsByConversationIds(state).get(objectId, objectId),
  selectConversationIdByProjectId,
  selectMyselfConversationId: (state: RootState) =>
    generateConversationId(
      [selectCurrentUserId(state) ?? ""],
      selectCurrentOrganizationId(state) ?? "",
    ),
  /** Conversation ids of the direct chats with all active users. Some chats may not exist yet. */
  selectAllOneToOneConversationSpacesIds: createValueEqualSelector(
    [userListSelectors.selectAllUserIds, selectCurrentUserId, selectCurrentOrganizationId],
    (userIds, currentUserId, organizationId): Ids =>
      userIds.map((id) => generateConversationId([currentUserId ?? "", id], organizationId ?? "")),
  ),
  /** Returns the project id of the conversation with exactly these members, or null. */
  selectConversationId: (state: RootState, { people }: { readonly people: Ids }): string | null =>
    selectProjectIdByConversationId(state, {
      conversationId: generateConversationId(people, selectCurrentOrganizationId(state) ?? ""),
    }) ?? null,

  selectConversationsName,
  selectConversationName,
  selectConversationNameByProjectId: (state: RootState, props: ProjectProps) =>
    selectConversationName(state, {
      conversationId: selectConversationIdByProjectId(state, props),
    }),
};
