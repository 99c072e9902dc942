/** Props for a view that reacts only to a long press. */
export const getLongPressProps = (onLongPress: () => void): object => ({ onLongPress });
