import { i18n } from "@/i18n/i18nSetup";
import { usersSelectors } from "@/models/accounts/users/selectors";
import { organizationsActions } from "@/models/workspaces/organizations/actions";
import { OrganizationPeopleRole } from "@/models/workspaces/organizations/organizationEnums";
import { organizationsSelectors } from "@/models/workspaces/organizations/selectors";
import { useDispatch, useSelector } from "@/store/views";
import { ConfirmationModal } from "./ConfirmationModal";

interface MemberModalProps {
  readonly userId: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

// Both modals close without waiting for the service. If the service refuses, an alert appears.

export function TransferOwnershipModal({ userId, isVisible, onClose }: MemberModalProps) {
  const dispatch = useDispatch();
  const userName = useUserName(userId);
  const workspaceName = useSelector(organizationsSelectors.selectCurrentOrganizationName);
  const organizationId = useSelector(organizationsSelectors.selectCurrentOrganizationId) ?? "";
  const onTransferOwnership = () => {
    const { OWNER } = OrganizationPeopleRole;
    dispatch(organizationsActions.onUpdateUserRole(userId, organizationId, OWNER));
    onClose();
  };
  return (
    <ConfirmationModal
      isVisible={isVisible}
      title={i18n.t("Transfer ownership")}
      description={`Make ${userName} the owner of this workspace (${workspaceName})`}
      confirmText={i18n.t("Transfer")}
      onConfirm={onTransferOwnership}
      onClose={onClose}
    />
  );
}

export function UserDeactivationConfirmationModal({
  userId,
  isVisible,
  onClose,
}: MemberModalProps) {
  const dispatch = useDispatch();
  const userName = useUserName(userId);
  const onDeactivateUser = () => {
    dispatch(organizationsActions.onDeactivateUserFromOrganization(userId));
    onClose();
  };
  return (
    <ConfirmationModal
      isVisible={isVisible}
      title={i18n.t("Disable user")}
      description={`${userName} will no longer have access to this workspace.`}
      confirmText={i18n.t("Disable")}
      onConfirm={onDeactivateUser}
      onClose={onClose}
    />
  );
}

const useUserName = (userId: string) =>
  useSelector((state) => usersSelectors.selectUserFullNameOrNickname(state, { userId }));
