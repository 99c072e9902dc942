import { createContext } from "react";
import { doNothing } from "@/components/common/doNothing";

interface CardMover {
  readonly onOpenMoveCardModal: (taskId: string) => void;
}

/** Lets a card tile open the modal of the board on which it stands. */
export const MoveCardModalContext = createContext<CardMover>({ onOpenMoveCardModal: doNothing });
