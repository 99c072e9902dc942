/** Does nothing. Only the browser variant handles the keyboard. */
export const enableSpaceBarPresses = () => undefined;
