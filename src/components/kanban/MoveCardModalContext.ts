import { createContext } from "react";
import { doNothing } from "@/components/common/doNothing";

interface MoveCardModalController {
  readonly onOpenMoveCardModal: (taskId: string) => void;
}

/**
 * Lets a card on a board open the modal in which the user moves cards. The board renders that
 * modal.
 */
export const MoveCardModalContext = createContext<MoveCardModalController>({
  onOpenMoveCardModal: doNothing,
});
