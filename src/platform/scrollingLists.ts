/** The phones draw the rows of a list also while it scrolls. */
export const keepListsDrawn = () => undefined;
