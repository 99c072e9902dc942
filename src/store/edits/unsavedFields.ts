/** The fields whose text waits for a button that saves it, or for the person to leave them. */
export const unsavedFields = new Set<symbol>();
