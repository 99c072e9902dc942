import { SectionHeader } from "@/components/leftMenu/section/SectionHeader";
import { CreateConversationModal } from "./create/CreateConversationModal";
import { InviteUserModal } from "./invite/InviteUserModal";
import {
  CREATE_CONVERSATION_MODAL,
  INVITE_USER_MODAL,
  type TeamHeaderProps,
} from "./withTeamHeaderModals";

export const TeamHeader = ({
  canCurrentUserInvitePeople,
  onOpenCreateConversationModal,
  onOpenInviteUserModal,
}: TeamHeaderProps) => (
  <SectionHeader
    title="TEAM"
    onPressTitle={onOpenCreateConversationModal}
    plusLabel="Invite user"
    onPressPlus={canCurrentUserInvitePeople ? onOpenInviteUserModal : undefined}
  />
);

export const TeamHeaderModals = ({
  openedModalType,
  onCloseCreateConversationModal,
  onCloseInviteUserModal,
}: TeamHeaderProps) => (
  <>
    <CreateConversationModal
      isVisible={openedModalType === CREATE_CONVERSATION_MODAL}
      onClose={onCloseCreateConversationModal}
    />
    <InviteUserModal
      isVisible={openedModalType === INVITE_USER_MODAL}
      onClose={onCloseInviteUserModal}
    />
  </>
);
