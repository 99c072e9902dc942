import { PanelModal } from "@/components/common/overlay/PanelModal";
import { isIPhone } from "@/platform/platformInfo";
import { MoveCardModal } from "./MoveCardModal";
import { MoveCardModalIOS } from "./MoveCardModalIOS";

interface MoveCardOverlayProps {
  /** The card to move, while the modal is open. */
  readonly taskId: string | null;
  readonly onClose: () => void;
}

/** Lets a person choose another place for a card, on either phone. */
export function MoveCardOverlay({ taskId, onClose }: MoveCardOverlayProps) {
  if (taskId === null) return null;
  if (isIPhone) return <MoveCardModalIOS isVisible taskId={taskId} onClose={onClose} />;
  return (
    <PanelModal isVisible onClose={onClose}>
      <MoveCardModal taskId={taskId} onClose={onClose} />
    </PanelModal>
  );
}
