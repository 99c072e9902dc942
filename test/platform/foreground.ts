/** Runs the operation immediately, as if the app were always in the foreground. */
export const runInForeground = <Result>(run: () => Promise<Result>): Promise<Result> => run();
