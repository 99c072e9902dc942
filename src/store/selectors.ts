import { createSelectorCreator, lruMemoize } from "reselect";
import { valueEquals } from "./valueEquals";

/** Creates a selector that caches its last result. */
export const createSelector = createSelectorCreator({
  memoize: lruMemoize,
  argsMemoize: lruMemoize,
});

/** Creates a selector that returns its previous result object if the new one has equal contents. */
export const createValueEqualSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { resultEqualityCheck: valueEquals },
  argsMemoize: lruMemoize,
});

type KeyedSelector<Props, Result, State = never> = (state: State, props: Props) => Result;
type InputResults<Inputs> = {
  [Index in keyof Inputs]: Inputs[Index] extends KeyedSelector<never, infer Result>
    ? Result
    : never;
};
type PropsOf<Input> = Input extends KeyedSelector<infer Props, unknown> ? Props : never;
/** State of the inputs: `WebState` if one of them reads a web client domain, else `RootState`. */
type StateOf<Inputs extends readonly unknown[]> = [Inputs[number]] extends [
  KeyedSelector<never, unknown, infer State>,
]
  ? State
  : never;
/** Props that a selector with these inputs needs: the props of all its inputs. */
type AllProps<Inputs extends readonly unknown[]> = Inputs extends readonly [
  infer First,
  ...infer Rest,
]
  ? (unknown extends PropsOf<First> ? unknown : PropsOf<First>) & AllProps<Rest>
  : unknown;

/** Caches of all selectors that `createKeyedSelector` has created. */
const selectorCaches: Map<string, unknown>[] = [];

/**
 * Clears the cached results. Call this when data is removed from the store. Otherwise, the results
 * would keep this data in memory.
 */
export const clearSelectorCaches = () => selectorCaches.forEach((cache) => cache.clear());

/** Maximum number of cached selectors. The least recently used one is removed first. */
const MAX_CACHED_SELECTORS = 2000;

/**
 * Creates a selector that caches one result for each combination of the named props. So all rows of
 * a list can use the same selector: `createKeyedSelector(["taskId"], [selectTasks, idOf], (tasks,
 * id) => …)`. If a new result equals the previous one, the previous object is returned.
 */
export function createKeyedSelector<
  const Inputs extends readonly KeyedSelector<never, unknown>[],
  Result,
>(
  names: readonly (keyof AllProps<Inputs> & string)[],
  inputs: Inputs,
  combine: (...values: InputResults<Inputs>) => Result,
): KeyedSelector<AllProps<Inputs>, Result, StateOf<Inputs>> {
  type Selector = KeyedSelector<AllProps<Inputs>, Result, StateOf<Inputs>>;
  const create = createValueEqualSelector as unknown as (
    inputs: Inputs,
    combine: (...values: InputResults<Inputs>) => Result,
  ) => Selector;
  const selectors = new Map<string, Selector>();
  selectorCaches.push(selectors);
  return (state, props) => {
    const key = makeSelectorCacheKey(props as KeyProps, names);
    const selector = selectors.get(key) ?? create(inputs, combine);
    selectors.delete(key);
    selectors.set(key, selector);
    if (selectors.size > MAX_CACHED_SELECTORS)
      selectors.delete(selectors.keys().next().value ?? "");
    return selector(state, props);
  };
}

type KeyValue = string | number | boolean | null | undefined;
type KeyProps = Readonly<Record<string, KeyValue | readonly KeyValue[]>>;

/** Returns the values of the named props as one string, separated by colons. */
export function makeSelectorCacheKey(props: KeyProps, acceptedParams: readonly string[]): string {
  if (!acceptedParams?.length) throw new Error("Missing acceptedParams argument");
  const partOf = (name: string) => [props[name]].flat().map((value) => String(value ?? ""));
  return acceptedParams.map((name) => partOf(name).join(":")).join(":");
}
