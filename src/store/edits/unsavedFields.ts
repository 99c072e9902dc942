/**
 * One function for each text field whose text is not saved yet. It saves the text, but does nothing
 * if the form has a save button or the field sets `isSavedWhileFocused` to false.
 */
export const unsavedFields = new Set<() => void>();
