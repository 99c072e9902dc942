/** Default value for optional callbacks. */
export const doNothing = (..._args: unknown[]): void => undefined;
