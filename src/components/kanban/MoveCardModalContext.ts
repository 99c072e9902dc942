import { createContext } from "react";
import { doNothing } from "@/components/common/doNothing";

interface MoveCardModalController {
  readonly onOpenMoveCardModal: (taskId: string) => void;
}

/** Lets a card on a board open the modal for moving cards, which the board renders. */
export const MoveCardModalContext = createContext<MoveCardModalController>({
  onOpenMoveCardModal: doNothing,
});
