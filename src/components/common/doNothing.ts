/** Stands in for a callback that was not given. */
export const doNothing = (..._args: unknown[]): void => undefined;
