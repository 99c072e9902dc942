import type { ServiceRequest } from "./HttpAgent";

/** Called once, with a failure or with the result. */
export type Callback<Result> = (error: unknown, result?: Result) => void;

/** An operation that finishes later and takes its completion callback last. */
export interface CallbackMethod<Args extends unknown[], Result> {
  (...args: [...Args, Callback<Result>]): void;
  /** Of a call to the service: what goes over the wire. */
  readonly requestOf?: ((...args: Args) => ServiceRequest | undefined) | undefined;
  /** Only for the compiler: what a workflow passes, with optional arguments still optional. */
  readonly args?: Args;
}

/** Takes several calls to the service for one operation. `requestOf` says which of them is the write. */
export const asOneWrite = <Args extends unknown[], Result>(
  requestOf: CallbackMethod<Args, Result>["requestOf"],
  operation: CallbackMethod<Args, Result>,
): CallbackMethod<Args, Result> => Object.assign(operation, { requestOf });

/** Calls an operation for code that waits with `await`. */
export const promiseOf = <Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  ...args: Args
): Promise<Result> =>
  new Promise((resolve, reject) => {
    operation(...args, (error, result) => (error ? reject(error) : resolve(result as Result)));
  });

/** Gives a callback what comes of a promise. */
export const tell = <Result>(callback: Callback<Result>, promise: Promise<Result>) => {
  promise.then(
    (result) => callback(null, result),
    (error: unknown) => callback(error),
  );
};
