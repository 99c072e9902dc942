import type { ComponentType } from "react";
import { useOpenModalType } from "@/components/leftMenu/section/useOpenModalType";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { useSelector } from "@/store/views";

export const CREATE_CONVERSATION_MODAL = "createConversationModal";
export const INVITE_USER_MODAL = "inviteUserModal";

export type TeamHeaderProps = ReturnType<typeof useTeamHeaderModals>;

/** Stores which modal of the header is open. */
export const withTeamHeaderModals = <Props extends object>(
  View: ComponentType<Props & { readonly teamHeader: TeamHeaderProps }>,
) =>
  function TeamHeaderModalsOpener(props: Props) {
    return <View {...props} teamHeader={useTeamHeaderModals()} />;
  };

function useTeamHeaderModals() {
  const { openedModalType, onSetIsModalOpened } = useOpenModalType<
    typeof CREATE_CONVERSATION_MODAL | typeof INVITE_USER_MODAL
  >();
  return {
    openedModalType,
    canCurrentUserInvitePeople: !useSelector(
      organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest,
    ),
    onOpenCreateConversationModal: () => onSetIsModalOpened(true, CREATE_CONVERSATION_MODAL),
    onCloseCreateConversationModal: () => onSetIsModalOpened(false, CREATE_CONVERSATION_MODAL),
    onOpenInviteUserModal: () => onSetIsModalOpened(true, INVITE_USER_MODAL),
    onCloseInviteUserModal: () => onSetIsModalOpened(false, INVITE_USER_MODAL),
  };
}
