/** Nobody leaves the app. */
export const inFront = <Result>(run: () => Promise<Result>): Promise<Result> => run();
