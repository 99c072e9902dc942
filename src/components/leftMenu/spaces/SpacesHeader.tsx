import { SectionHeader } from "@/components/leftMenu/section/SectionHeader";
import { BrowseSpacesModal } from "./browse/BrowseSpacesModal";
import { CreateSpaceModal } from "./create/CreateSpaceModal";
import {
  BROWSE_SPACES_MODAL,
  CREATE_SPACE_MODAL,
  type SpacesHeaderProps,
} from "./withSpacesHeaderModals";

export const SpacesHeader = ({
  canCurrentUserCreateProject,
  onOpenBrowseSpacesModal,
  onOpenCreateSpaceModal,
}: SpacesHeaderProps) => (
  <SectionHeader
    title="SPACES"
    onPressTitle={onOpenBrowseSpacesModal}
    plusLabel="Create space"
    onPressPlus={canCurrentUserCreateProject ? onOpenCreateSpaceModal : undefined}
  />
);

export const SpacesHeaderModals = ({
  openedModalType,
  onCloseBrowseSpacesModal,
  onCloseCreateSpaceModal,
}: SpacesHeaderProps) => (
  <>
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
