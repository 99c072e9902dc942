import type { ComponentType } from "react";
import { Routes } from "@/client/routes";
import { NavigationService } from "@/client/serviceContainer";
import { useOpenModalType } from "@/components/leftMenu/section/useOpenModalType";
import { organizationPeopleSelectors } from "@/models/workspaces/organizations/organizationPeopleSelectors";
import { isIOS } from "@/platform/platformInfo";
import { useSelector } from "@/store/views";

export const CREATE_SPACE_MODAL = "createSpaceModal";
export const BROWSE_SPACES_MODAL = "browseSpacesModal";

export type SpacesHeaderProps = ReturnType<typeof useSpacesHeaderModals>;

/** Stores which modal of the header is open. On iOS, a screen replaces the modal for new spaces. */
export const withSpacesHeaderModals = <Props extends object>(
  View: ComponentType<Props & { readonly spacesHeader: SpacesHeaderProps }>,
) =>
  function SpacesHeaderModalsOpener(props: Props) {
    return <View {...props} spacesHeader={useSpacesHeaderModals()} />;
  };

function useSpacesHeaderModals() {
  const { openedModalType, onSetIsModalOpened } = useOpenModalType<
    typeof CREATE_SPACE_MODAL | typeof BROWSE_SPACES_MODAL
  >();
  return {
    openedModalType,
    canCurrentUserCreateProject: !useSelector(
      organizationPeopleSelectors.selectIsCurrentUserOrganizationGuest,
    ),
    onOpenBrowseSpacesModal: () => onSetIsModalOpened(true, BROWSE_SPACES_MODAL),
    onCloseBrowseSpacesModal: () => onSetIsModalOpened(false, BROWSE_SPACES_MODAL),
    onOpenCreateSpaceModal: () =>
      isIOS
        ? NavigationService.navigate(Routes.CREATE_SPACE)
        : onSetIsModalOpened(true, CREATE_SPACE_MODAL),
    onCloseCreateSpaceModal: () => onSetIsModalOpened(false, CREATE_SPACE_MODAL),
  };
}
