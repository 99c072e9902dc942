/** Runs the step immediately. Only the browser variant has to wait for the end of a mouse click. */
export const runAfterPress = (step: () => void): void => step();
