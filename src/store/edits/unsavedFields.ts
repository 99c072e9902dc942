/** Keys of the text fields whose text is not saved yet. Each field adds its own key. */
export const unsavedFields = new Set<symbol>();
