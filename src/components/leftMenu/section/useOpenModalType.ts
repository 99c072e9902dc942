import { useState } from "react";

/** Stores which modal is open. Only one modal can be open at a time. */
export function useOpenModalType<ModalType extends string>() {
  const [openedModalType, setOpenedModalType] = useState<ModalType | null>(null);
  const onSetIsModalOpened = (isOpened: boolean, modalType: ModalType) =>
    setOpenedModalType((opened) => {
      if (isOpened) return modalType;
      return opened === modalType ? null : opened;
    });
  return { openedModalType, onSetIsModalOpened };
}
