import { eventChannel, type EventChannel, type Task } from "redux-saga";
import * as effects from "redux-saga/effects";
import type { CallbackMethod } from "@/client/Callback";
import { reportError } from "@/client/reportError";
import { onWakeUp } from "@/platform/wakeUps";
import type { AnyAction, AnyActionCreator } from "./actions";
import type { RootState } from "./rootState";

// The steps of a workflow, typed: `const person = yield* cps(getCurrentUser)`.

/** A long-lived cooperative task: it waits for actions, reads the state, calls the service. */
export type Workflow<Result = void> = Generator<effects.Effect, Result, unknown>;

type Returned<R> = R extends Workflow<infer Result> ? Result : Awaited<R>;

type Worker<Creator extends AnyActionCreator> = (
  action: ReturnType<Creator>,
) => Workflow<unknown> | void;

// The library's own types can't follow a generic step; the ones below check what goes in and out.
const untyped = effects as unknown as Readonly<
  Record<"call" | "cps" | "fork" | "spawn", (...args: unknown[]) => effects.Effect>
>;

/** Sends an action to the store. */
export function* put(action: AnyAction): Workflow {
  yield effects.put(action);
}

/** Reads the state through a selector. */
export function* select<Args extends unknown[], Result>(
  selector: (state: RootState, ...args: Args) => Result,
  ...args: Args
): Workflow<Result> {
  return (yield effects.select(selector, ...args)) as Result;
}

/** Runs a workflow or a function, and waits for its end. */
export function* call<Args extends unknown[], R>(
  step: (...args: Args) => R,
  ...args: Args
): Workflow<Returned<R>> {
  return (yield untyped.call(step, ...args)) as Returned<R>;
}

/** Calls an operation that ends in a callback: gives its result, or throws its failure. */
export function* cps<Args extends unknown[], Result>(
  operation: CallbackMethod<Args, Result>,
  ...args: Args
): Workflow<Result> {
  return (yield untyped.cps(operation, ...args)) as Result;
}

/** Waits for the next action of one of the given kinds. */
export function* take<Creator extends AnyActionCreator>(
  ...creators: readonly Creator[]
): Workflow<ReturnType<Creator>> {
  return (yield effects.take(creators.map(({ type }) => type))) as ReturnType<Creator>;
}

export function* delay(milliseconds: number): Workflow {
  yield effects.delay(milliseconds);
}

/** Starts a step as a child, which fails its starter when it fails, and ends when that is cancelled. */
export function* fork<Args extends unknown[]>(
  step: (...args: Args) => unknown,
  ...args: Args
): Workflow<Task> {
  return (yield untyped.fork(step, ...args)) as Task;
}

/** Starts a step that goes on by itself, whatever becomes of its starter. */
export function* spawn<Args extends unknown[]>(
  step: (...args: Args) => unknown,
  ...args: Args
): Workflow {
  yield untyped.spawn(step, ...args);
}

/** A run that fails is reported and ends alone: else it would end all watchers of the app with it. */
const endingAlone = <Creator extends AnyActionCreator>(worker: Worker<Creator>) =>
  function* (action: AnyAction): Workflow {
    try {
      yield* worker(action as ReturnType<Creator>) ?? [];
    } catch (error) {
      reportError(error);
    }
  };

/** Starts a run of the worker for each action. */
export function* takeEvery<Creator extends AnyActionCreator>(
  creator: Creator,
  worker: Worker<Creator>,
): Workflow<Task> {
  return (yield effects.takeEvery(creator.type, endingAlone(worker))) as Task;
}

/** Starts a run of the worker for each action, and cancels the run before it. */
export function* takeLatest<Creator extends AnyActionCreator>(
  creator: Creator,
  worker: Worker<Creator>,
): Workflow<Task> {
  return (yield effects.takeLatest(creator.type, endingAlone(worker))) as Task;
}

/** The same, but a run cancels only one for the same object. */
export const takeLatestOfEach = <Creator extends AnyActionCreator>(
  creator: Creator,
  idOf: (action: ReturnType<Creator>, state: RootState) => string,
  worker: (action: ReturnType<Creator>) => Workflow<unknown>,
): Workflow<Task> =>
  takeEvery(creator, function* (action) {
    const selectId = (state: RootState, of: ReturnType<Creator>) => idOf(of, state);
    const id = yield* select(selectId, action);
    function* newer() {
      let next;
      do next = yield* take(creator);
      while ((yield* select(selectId, next)) !== id);
    }
    yield* race(worker(action), newer());
  });

/** Starts a run of the worker for an action, and ignores those that come before its end. */
export function* takeLeading<Creator extends AnyActionCreator>(
  creator: Creator,
  worker: Worker<Creator>,
): Workflow<Task> {
  return (yield effects.takeLeading(creator.type, endingAlone(worker))) as Task;
}

/** Waits for the next message of a channel. */
export function* takeFrom<Message extends NonNullable<unknown>>(
  channel: EventChannel<Message>,
): Workflow<Message> {
  return (yield effects.take(channel)) as Message;
}

/** Waits until the selector gives something; asks again after each action. */
export function* waitFor(selector: (state: RootState) => unknown): Workflow {
  while (!(yield* select(selector))) yield effects.take("*");
}

/** Waits until it is time to try again: the network or the person is back. */
export function* wakeUp(): Workflow {
  const channel = eventChannel<true>((emit) => onWakeUp(() => emit(true)));
  try {
    yield* takeFrom(channel);
  } finally {
    channel.close();
  }
}

/** Runs steps side by side, and waits for the last of them. */
export function* all(steps: readonly Workflow<unknown>[]): Workflow {
  yield effects.all([...steps]);
}

/** Runs steps side by side until the first of them ends, and cancels the others. */
export function* race(...steps: readonly Workflow<unknown>[]): Workflow {
  yield effects.race([...steps]);
}
