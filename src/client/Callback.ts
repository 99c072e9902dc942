import type { ServiceRequest } from "./HttpAgent";

/** Called once, with either an error or the result. */
export type Callback<Result> = (error: unknown, result?: Result) => void;

/** Asynchronous operation that takes a callback as its last argument. */
export interface CallbackMethod<Args extends unknown[], Result> {
  (...args: [...Args, Callback<Result>]): void;
  /** Builds the HTTP request without sending it. Only exists if the operation calls the service. */
  readonly buildRequest?: ((...args: Args) => ServiceRequest | undefined) | undefined;
  /** Never set. It lets TypeScript infer the arguments, including which ones are optional. */
  readonly args?: Args;
}

/** Marks an operation with several requests as a single write, which `buildRequest` returns. */
export const markAsSingleWrite = <Args extends unknown[], Result>(
  buildRequest: CallbackMethod<Args, Result>["buildRequest"],
  operation: CallbackMethod<Args, Result>,
): CallbackMethod<Args, Result> => Object.assign(operation, { buildRequest });

/** Calls an operation, and returns its result as a promise. */
export const promiseOf = <Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  ...args: Args
): Promise<Result> =>
  new Promise((resolve, reject) => {
    operation(...args, (error, result) => (error ? reject(error) : resolve(result as Result)));
  });

/** Passes the result or the error of a promise to a callback. */
export const passToCallback = <Result>(callback: Callback<Result>, promise: Promise<Result>) => {
  promise.then(
    (result) => callback(null, result),
    (error: unknown) => callback(error),
  );
};
