import { eventChannel, type EventChannel, type Task } from "redux-saga";
import * as effects from "redux-saga/effects";
import type { CallbackMethod } from "@/client/Callback";
import { reportError } from "@/client/reportError";
import { onRetrySignal } from "@/platform/retrySignal";
import type { AnyAction, AnyActionCreator } from "./actions";
import type { RootState } from "./rootState";

// Typed redux-saga effects, for use with `yield*`: `const user = yield* cps(getCurrentUser)`.

/** A saga: it waits for actions, reads the state and calls the service. */
export type Workflow<Result = void> = Generator<effects.Effect, Result, unknown>;

type Returned<R> = R extends Workflow<infer Result> ? Result : Awaited<R>;

type Worker<Creator extends AnyActionCreator> = (
  action: ReturnType<Creator>,
) => Workflow<unknown> | void;

// The types of redux-saga don't support generic functions, so the functions below add exact types.
const untypedEffects = effects as unknown as Readonly<
  Record<"call" | "cps" | "fork" | "spawn", (...args: unknown[]) => effects.Effect>
>;

export function* put(action: AnyAction): Workflow {
  yield effects.put(action);
}

export function* select<Args extends unknown[], Result>(
  selector: (state: RootState, ...args: Args) => Result,
  ...args: Args
): Workflow<Result> {
  return (yield effects.select(selector, ...args)) as Result;
}

/** Runs a workflow or a function, and returns its result. */
export function* call<Args extends unknown[], R>(
  step: (...args: Args) => R,
  ...args: Args
): Workflow<Returned<R>> {
  return (yield untypedEffects.call(step, ...args)) as Returned<R>;
}

/** Calls an operation that takes a callback. Returns its result, or throws its error. */
export function* cps<Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  ...args: Args
): Workflow<Result> {
  return (yield untypedEffects.cps(operation, ...args)) as Result;
}

/** Waits for the next action of one of the given types, and returns it. */
export function* take<Creator extends AnyActionCreator>(
  ...creators: readonly Creator[]
): Workflow<ReturnType<Creator>> {
  return (yield effects.take(creators.map(({ type }) => type))) as ReturnType<Creator>;
}

export function* delay(milliseconds: number): Workflow {
  yield effects.delay(milliseconds);
}

/** Starts a child task. Errors reach the parent, and cancelling the parent cancels the child. */
export function* fork<Args extends unknown[]>(
  step: (...args: Args) => unknown,
  ...args: Args
): Workflow<Task> {
  return (yield untypedEffects.fork(step, ...args)) as Task;
}

/** Starts an independent task, which continues if its parent fails or is cancelled. */
export function* spawn<Args extends unknown[]>(
  step: (...args: Args) => unknown,
  ...args: Args
): Workflow {
  yield untypedEffects.spawn(step, ...args);
}

/** Catches and reports the errors of a worker. Uncaught, they would end all workflows. */
const withErrorReport = <Creator extends AnyActionCreator>(worker: Worker<Creator>) =>
  function* (action: AnyAction): Workflow {
    try {
      yield* worker(action as ReturnType<Creator>) ?? [];
    } catch (error) {
      reportError(error);
    }
  };

/** Runs the worker for each action. Several runs may overlap. */
export function* takeEvery<Creator extends AnyActionCreator>(
  creator: Creator,
  worker: Worker<Creator>,
): Workflow<Task> {
  return (yield effects.takeEvery(creator.type, withErrorReport(worker))) as Task;
}

/** Like `takeEvery`, but a new action cancels the previous run of the worker. */
export function* takeLatest<Creator extends AnyActionCreator>(
  creator: Creator,
  worker: Worker<Creator>,
): Workflow<Task> {
  return (yield effects.takeLatest(creator.type, withErrorReport(worker))) as Task;
}

/** Like `takeLatest`, but a new action only cancels the previous run for the same object. */
export const takeLatestOfEach = <Creator extends AnyActionCreator>(
  creator: Creator,
  getId: (action: ReturnType<Creator>, state: RootState) => string,
  worker: (action: ReturnType<Creator>) => Workflow<unknown>,
): Workflow<Task> =>
  takeEvery(creator, function* (action) {
    const selectId = (state: RootState, of: ReturnType<Creator>) => getId(of, state);
    const id = yield* select(selectId, action);
    function* waitForNewerAction() {
      let next;
      do next = yield* take(creator);
      while ((yield* select(selectId, next)) !== id);
    }
    yield* race(worker(action), waitForNewerAction());
  });

/** Like `takeEvery`, but ignores new actions while the worker is running. */
export function* takeLeading<Creator extends AnyActionCreator>(
  creator: Creator,
  worker: Worker<Creator>,
): Workflow<Task> {
  return (yield effects.takeLeading(creator.type, withErrorReport(worker))) as Task;
}

/** Waits for the next message of a channel, and returns it. */
export function* takeFrom<Message extends NonNullable<unknown>>(
  channel: EventChannel<Message>,
): Workflow<Message> {
  return (yield effects.take(channel)) as Message;
}

/** Waits until the selector returns a truthy value. Checks after each action. */
export function* waitFor(selector: (state: RootState) => unknown): Workflow {
  while (!(yield* select(selector))) yield effects.take("*");
}

/** Waits until a retry may succeed, for example because the device is online again. */
export function* waitForRetryTime(): Workflow {
  const channel = eventChannel<true>((emit) => onRetrySignal(() => emit(true)));
  try {
    yield* takeFrom(channel);
  } finally {
    channel.close();
  }
}

/** Runs the steps in parallel, and waits until all have finished. */
export function* all(steps: readonly Workflow<unknown>[]): Workflow {
  yield effects.all([...steps]);
}

/** Runs the steps in parallel until the first one finishes. Then cancels the others. */
export function* race(...steps: readonly Workflow<unknown>[]): Workflow {
  yield effects.race([...steps]);
}
