import { PanelModal } from "@/components/common/overlay/PanelModal";
import { isIOS } from "@/platform/platformInfo";
import { MoveCardModal } from "./MoveCardModal";
import { MoveCardModalIOS } from "./MoveCardModalIOS";

interface PlatformMoveCardModalProps {
  /** ID of the card to move, or null while the modal is closed. */
  readonly taskId: string | null;
  readonly onClose: () => void;
}

/** Modal in which the user moves a card. iOS and Android have different designs. */
export function PlatformMoveCardModal({ taskId, onClose }: PlatformMoveCardModalProps) {
  if (taskId === null) return null;
  if (isIOS) return <MoveCardModalIOS isVisible taskId={taskId} onClose={onClose} />;
  return (
    <PanelModal isVisible onClose={onClose}>
      <MoveCardModal taskId={taskId} onClose={onClose} />
    </PanelModal>
  );
}
