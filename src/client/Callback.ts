/** Called once, with a failure or with the result. */
export type Callback<Result> = (error: unknown, result?: Result) => void;

/** An operation that finishes later and takes its completion callback last. */
export interface CallbackMethod<Args extends unknown[], Result> {
  (...args: [...Args, Callback<Result>]): void;
  /** Only for the compiler: what a workflow passes, with optional arguments still optional. */
  readonly args?: Args;
}
