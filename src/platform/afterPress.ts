/** Runs a step at once: on a phone, a press on a button does not take the focus from a field. */
export const afterPress = (step: () => void): void => step();
