/** What each modal about a list is given. */
export interface ListModalProps {
  readonly listId: string;
  readonly isVisible: boolean;
  readonly onClose: () => void;
}
