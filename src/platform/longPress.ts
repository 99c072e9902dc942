/** For a view that feels nothing but a long press. */
export const asLongPress = (onLongPress: () => void): object => ({ onLongPress });
