import { useMemo, useState, type ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { searchUserIdsByText } from "@/components/common/people/userSearch";
import { useSearchableUserNames } from "@/components/common/people/useSearchableUserNames";
import { projectsActions } from "@/models/spaces/projects/actions";
import { selectCurrentIds } from "@/models/workspaces/organizations/currentIds";
import { generateConversationId } from "@/store/ids";
import type { Ids } from "@/store/lists";
import { useStore } from "@/store/views";

export type CreateConversationProps = ReturnType<typeof useNewConversationForm>;

interface CreateConversationOptions {
  readonly onClose: () => void;
}

/** Passes to a view a search for users, and a callback that opens a conversation with them. */
export const withCreateConversation = (View: ComponentType<CreateConversationProps>) =>
  function CreateConversationForm(options: CreateConversationOptions) {
    return <View {...useNewConversationForm(options)} />;
  };

function useNewConversationForm({ onClose }: CreateConversationOptions) {
  const store = useStore();
  const [searchPhrase, onChangeSearchPhrase] = useState("");
  const [selectedUserIds, setSelectedUserIds] = useState<Ids>([]);
  const searchNames = useSearchableUserNames();

  const onPressUserListItem = (userId: string) =>
    setSelectedUserIds((selected) =>
      selected.includes(userId) ? selected.filter((id) => id !== userId) : [...selected, userId],
    );

  const onGoToConversation = () => {
    const { userId, organizationId } = selectCurrentIds(store.getState());
    const people = addCurrentUser(selectedUserIds, userId);
    store.dispatch(projectsActions.onCreateConversationIfDoesNotExist(people));
    onClose();
    NavigationService.onCloseDrawer();
    NavigationService.navigate(Routes.CONVERSATION, {
      conversationId: generateConversationId(people, organizationId),
    });
  };

  return {
    searchPhrase,
    onChangeSearchPhrase,
    filteredUserIds: useMemo(
      () => searchUserIdsByText(searchNames, searchPhrase),
      [searchNames, searchPhrase],
    ),
    selectedUserIds,
    onPressUserListItem,
    onGoToConversation,
  };
}

/** Adds the signed-in user: as the first of two members, or sorted by ID in a larger group. */
function addCurrentUser(userIds: Ids, currentUserId: string): Ids {
  const others = userIds.filter((id) => id !== currentUserId);
  return others.length < 2 ? [currentUserId, ...others] : [...others, currentUserId].sort();
}
