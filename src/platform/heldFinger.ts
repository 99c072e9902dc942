/** On the phones, a finger presses only what it was laid on. */
export const ignoreHeldFinger = (): void => undefined;
