import type { AnyAction, AnyActionCreator } from "./actions";

type AddHandler<State> = <Creator extends AnyActionCreator>(
  creator: Creator,
  handle: (state: State, action: ReturnType<Creator>) => State,
) => void;

export interface Reducer<State> {
  (state: State | undefined, action: AnyAction): State;
  /** Whether the reducer has a handler for actions of this type. */
  readonly handles?: (type: string) => boolean;
}

/** Creates a reducer with one handler per action type. Other actions leave the state unchanged. */
export function createReducer<State>(
  initial: State,
  addHandlers: (on: AddHandler<State>) => void,
): Reducer<State> {
  const handlers = new Map<string, (state: State, action: never) => State>();
  addHandlers((creator, handle) => {
    if (handlers.has(creator.type)) throw new Error(`Two handlers for ${creator.type}`);
    handlers.set(creator.type, handle);
  });
  const reduce = (state: State | undefined = initial, action: AnyAction) => {
    const handle = handlers.get(action.type);
    return handle ? handle(state, action as never) : state;
  };
  return Object.assign(reduce, { handles: (type: string) => handlers.has(type) });
}
