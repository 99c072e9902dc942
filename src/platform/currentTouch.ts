/** Does nothing. On iOS and Android, a finger can only press the view that it first touched. */
export const ignoreCurrentTouch = (): void => undefined;
