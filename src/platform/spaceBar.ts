/** Phones are pressed by fingers. */
export const pressBySpaceBar = () => undefined;
