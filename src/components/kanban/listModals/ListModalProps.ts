/** Props that all modals for a list have in common. */
export interface ListModalProps {
  readonly listId: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
}
