/** What a finger presses is at least this high, in points, also where less is drawn. */
export const touchHeight = 44;

/**
 * For `hitSlop`: how far around something of this height a press still counts. Around what stands in a
 * screen's header, an Android phone feels and draws nothing: that is itself `touchHeight` high.
 */
export const touchSlop = (height: number) => (touchHeight - height) / 2;
