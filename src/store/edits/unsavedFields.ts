/**
 * Text fields whose text is not saved yet. Each field adds a function that saves its text, or does
 * nothing if the form has a save button.
 */
export const unsavedFields = new Set<() => void>();
