/** A browser's clock follows the person by itself. */
export const onReturnElsewhere = (_listener: () => void) => () => {};
