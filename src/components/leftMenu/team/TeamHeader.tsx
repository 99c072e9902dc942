import { SectionHeader } from "@/components/leftMenu/section/SectionHeader";
import { CreateConversationModal } from "./create/CreateConversationModal";
import { InviteUserModal } from "./invite/InviteUserModal";
import {
  CREATE_CONVERSATION_MODAL,
  INVITE_USER_MODAL,
  withTeamHeaderModals,
  type TeamHeaderProps,
} from "./withTeamHeaderModals";

const TeamHeaderView = ({
  openedModalType,
  canCurrentUserInvitePeople,
  onOpenCreateConversationModal,
  onCloseCreateConversationModal,
  onOpenInviteUserModal,
  onCloseInviteUserModal,
}: TeamHeaderProps) => (
  <>
    <SectionHeader
      title="TEAM"
      onPressTitle={onOpenCreateConversationModal}
      plusLabel="Invite user"
      onPressPlus={canCurrentUserInvitePeople ? onOpenInviteUserModal : undefined}
    />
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

export const TeamHeader = withTeamHeaderModals(TeamHeaderView);
