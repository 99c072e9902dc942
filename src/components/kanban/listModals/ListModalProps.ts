/** What a column gives each of its modals. */
export interface ListModalProps {
  readonly listId: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
}
