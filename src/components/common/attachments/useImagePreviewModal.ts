import { useCallback } from "react";
import { useStoreSelector } from "@/components/common/hooks/useStoreSelector";
import { modalsActions, ModalType } from "@/store/modals/actions";
import { modalsSelectors } from "@/store/modals/selectors";
import { text } from "@/store/records";
import { useDispatch } from "@/store/views";

const modalType = ModalType.MOBILE_IMAGE_VIEW_MODAL;

export const useComponent = () => ({ ...useDataProvider(), ...useDataPersister() });

const useDataProvider = () => ({
  isOpen: useStoreSelector((state) => modalsSelectors.selectIsModalOpen(state, { modalType })),
  fileUrl: text(
    useStoreSelector((state) =>
      modalsSelectors.selectModalProperty(state, { modalType, property: "fileUrl" }),
    ),
  ),
});

function useDataPersister() {
  const dispatch = useDispatch();
  return {
    onCloseModal: useCallback(
      () => void dispatch(modalsActions.onCloseModal(modalType)),
      [dispatch],
    ),
  };
}
