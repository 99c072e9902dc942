/** Does nothing, because browsers apply a new time zone without a restart. */
export const onReturnElsewhere = (_listener: () => void) => () => {};
