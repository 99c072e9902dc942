/** Runs the step immediately. Only browsers have to wait for the end of a mouse click. */
export const runAfterPress = (step: () => void): void => step();
