import { useState } from "react";

/** Which of a header's modals is open: one at most. Closing another leaves it open. */
export function useOpenedModal<ModalType extends string>() {
  const [openedModalType, setOpenedModalType] = useState<ModalType | null>(null);
  const onSetIsModalOpened = (isOpened: boolean, modalType: ModalType) =>
    setOpenedModalType((opened) => {
      if (isOpened) return modalType;
      return opened === modalType ? null : opened;
    });
  return { openedModalType, onSetIsModalOpened };
}
