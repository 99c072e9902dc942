import type { RootState } from "@/store/rootState";
import type { ModalType } from "./actions";

interface ModalProps {
  readonly modalType: ModalType;
}

const modalsDomain = (state: RootState) => state.ModalsModel;
const selectModalsData = (state: RootState) => modalsDomain(state).modalsData;
const selectDidUserCloseModalDomain = (state: RootState) =>
  modalsDomain(state).didUserCloseModalUltimately;
const selectModal = (state: RootState, { modalType }: ModalProps) =>
  selectModalsData(state).get(modalType);

export const modalsSelectors = {
  modalsDomain,
  selectModalsData,
  selectDidUserCloseModalDomain,
  selectModal,
  selectModalProperty: (
    state: RootState,
    { property, ...props }: ModalProps & { readonly property: string },
  ) => selectModal(state, props)?.[property],
  selectIsModalOpen: (state: RootState, props: ModalProps) =>
    selectModal(state, props) !== undefined,
  selectDidUserCloseModalUltimately: (state: RootState, { modalType }: ModalProps) =>
    selectDidUserCloseModalDomain(state).get(modalType, false),
};
