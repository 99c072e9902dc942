import { SectionHeader } from "@/components/leftMenu/section/SectionHeader";
import { BrowseSpacesModal } from "./browse/BrowseSpacesModal";
import { CreateSpaceModal } from "./create/CreateSpaceModal";
import {
  BROWSE_SPACES_MODAL,
  CREATE_SPACE_MODAL,
  withSpacesHeaderModals,
  type SpacesHeaderProps,
} from "./withSpacesHeaderModals";

const SpacesHeaderView = ({
  openedModalType,
  canCurrentUserCreateProject,
  onOpenBrowseSpacesModal,
  onCloseBrowseSpacesModal,
  onOpenCreateSpaceModal,
  onCloseCreateSpaceModal,
}: SpacesHeaderProps) => (
  <>
    <SectionHeader
      title="SPACES"
      onPressTitle={onOpenBrowseSpacesModal}
      plusLabel="Create space"
      onPressPlus={canCurrentUserCreateProject ? onOpenCreateSpaceModal : undefined}
    />
    <CreateSpaceModal
      isVisible={openedModalType === CREATE_SPACE_MODAL}
      onClose={onCloseCreateSpaceModal}
    />
    <BrowseSpacesModal
      isVisible={openedModalType === BROWSE_SPACES_MODAL}
      onClose={onCloseBrowseSpacesModal}
    />
  </>
);

export const SpacesHeader = withSpacesHeaderModals(SpacesHeaderView);
