/** Props for a view that reacts only to a long press. */
export const asLongPress = (onLongPress: () => void): object => ({ onLongPress });
