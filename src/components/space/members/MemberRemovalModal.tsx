import { DeleteConfirmationModal } from "@/components/common/overlay/DeleteConfirmationModal";
import { i18n } from "@/i18n/i18nSetup";
import type { ProjectProps } from "@/models/spaces/projects/domainSelectors";
import { projectsSelectors } from "@/models/spaces/selectors";
import type { RootState } from "@/store/rootState";
import { useSelector } from "@/store/views";

interface MemberRemovalModalProps {
  readonly projectId: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
  readonly onDelete: () => void;
}

/** If the last member left a private space, nobody could open the space again. */
export const selectHasOneMemberAndIsPrivate = (state: RootState, props: ProjectProps): boolean =>
  projectsSelectors.selectProjectIsPrivate(state, props) &&
  projectsSelectors.selectProjectPeople(state, props).length === 1;

/** Asks for confirmation before a user is removed from a space or leaves it. */
export function MemberRemovalModal({ projectId, ...modal }: MemberRemovalModalProps) {
  const isLastMember = useSelector((state) => selectHasOneMemberAndIsPrivate(state, { projectId }));
  return (
    <DeleteConfirmationModal
      {...modal}
      title={i18n.t("Remove user from space")}
      description={
        isLastMember
          ? i18n.t("Nobody else is in this space, and nobody could open it again.")
          : i18n.t("Are you sure you want to remove this user from space?")
      }
      deleteButtonText={i18n.t("REMOVE")}
    />
  );
}
