import { createSelectorCreator, lruMemoize } from "reselect";
import { valueEquals } from "./valueEquals";

/** Remembers its last inputs and their result. */
export const createSelector = createSelectorCreator({
  memoize: lruMemoize,
  argsMemoize: lruMemoize,
});

/** Gives its previous result also when the new one is equal: a list of ids that came out the same. */
export const createValueEqualSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { resultEqualityCheck: valueEquals },
  argsMemoize: lruMemoize,
});

type KeyedSelector<Props, Result, State = never> = (state: State, props: Props) => Result;
type Results<Inputs> = {
  [Place in keyof Inputs]: Inputs[Place] extends KeyedSelector<never, infer Result>
    ? Result
    : never;
};
type PropsOf<Input> = Input extends KeyedSelector<infer Props, unknown> ? Props : never;
/** The state that all inputs can read: the phone's, or that of a web client. */
type StateOf<Inputs extends readonly unknown[]> = [Inputs[number]] extends [
  KeyedSelector<never, unknown, infer State>,
]
  ? State
  : never;
/** What all inputs together ask for. */
type AllProps<Inputs extends readonly unknown[]> = Inputs extends readonly [
  infer First,
  ...infer Rest,
]
  ? (unknown extends PropsOf<First> ? unknown : PropsOf<First>) & AllProps<Rest>
  : unknown;

/** Long lists come and go all day: results that nobody has asked for lately are let go. */
const REMEMBERED = 2000;

/**
 * A selector that remembers one result for each combination of the named properties, so that many
 * rows can share it: `createKeyedSelector(["taskId"], [selectTasks, idOf], (tasks, id) => …)`. A new
 * result that is equal to the one before gives that one.
 */
export function createKeyedSelector<
  const Inputs extends readonly KeyedSelector<never, unknown>[],
  Result,
>(
  names: readonly (keyof AllProps<Inputs> & string)[],
  inputs: Inputs,
  combine: (...values: Results<Inputs>) => Result,
): KeyedSelector<AllProps<Inputs>, Result, StateOf<Inputs>> {
  type Selector = KeyedSelector<AllProps<Inputs>, Result, StateOf<Inputs>>;
  const create = createValueEqualSelector as unknown as (
    inputs: Inputs,
    combine: (...values: Results<Inputs>) => Result,
  ) => Selector;
  const selectors = new Map<string, Selector>();
  return (state, props) => {
    const key = makeSelectorCacheKey(props as KeyProps, names);
    const selector = selectors.get(key) ?? create(inputs, combine);
    selectors.delete(key);
    selectors.set(key, selector);
    if (selectors.size > REMEMBERED) selectors.delete(selectors.keys().next().value ?? "");
    return selector(state, props);
  };
}

type KeyValue = string | number | boolean | null | undefined;
type KeyProps = Readonly<Record<string, KeyValue | readonly KeyValue[]>>;

/** The named properties as one text; a list is joined like the properties themselves. */
export function makeSelectorCacheKey(props: KeyProps, acceptedParams: readonly string[]): string {
  if (!acceptedParams?.length) throw new Error("Missing acceptedParams argument");
  const partOf = (name: string) => [props[name]].flat().map((value) => String(value ?? ""));
  return acceptedParams.map((name) => partOf(name).join(":")).join(":");
}
