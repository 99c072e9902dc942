/** Minimum height in points of the area in which a control reacts to taps. */
export const minTouchHeight = 44;

/**
 * Returns the `hitSlop` that extends the touch area of a smaller control to the minimum height.
 * This does not work in a screen's header, where Android ignores touches outside a control.
 */
export const getHitSlop = (height: number) => (minTouchHeight - height) / 2;
