import { defineActions } from "@/store/actions";

const names = [
  "GUEST_PROFILE_MODAL",
  "USER_STATUS_MODAL",
  "POST_INVITATION_MODAL",
  "EDIT_APP_MODAL",
  "RESEND_INVITATION_MODAL",
  "MANAGE_PORTFOLIO_MODAL",
  "MOBILE_IMAGE_VIEW_MODAL",
  "PORTFOLIO_PERFORMANCE_INFO_MODAL",
  "MY_TASKS_PERFORMANCE_INFO_MODAL",
  "CLIENT_NEW_VERSION_MODAL",
  "ADD_NEW_CARD_MODAL",
  "VENDARO_MEET",
] as const;

/** Modals that are opened with an action. */
export type ModalType = (typeof names)[number];
export const ModalType = Object.fromEntries(names.map((name) => [name, name])) as {
  readonly [Name in ModalType]: Name;
};

export type ModalProperties = Readonly<Record<string, unknown>>;

export const modalsActions = defineActions("ModalsModel", {
  onOpenModal: (modalType: ModalType, data: ModalProperties = {}) => ({ modalType, data }),
  onCloseModal: (modalType: ModalType) => ({ modalType }),
  onSetDidUserCloseModalUltimately: (modalType: ModalType, didUserClose: boolean) => ({
    modalType,
    didUserClose,
  }),
  onGetDidUserCloseModalUltimately: (modalType: ModalType) => ({ modalType }),
  onSaveDidUserCloseModalUltimately: (modalType: ModalType, didUserClose: boolean) => ({
    modalType,
    didUserClose,
  }),
});
