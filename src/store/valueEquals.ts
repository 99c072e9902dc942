import { isCollection, isIndexed, isKeyed, isOrdered, type Collection } from "immutable";

/** Whether two values are deeply equal. Compares all contents, so use it only for small values. */
export function valueEquals(a: unknown, b: unknown): boolean {
  if (a === b || (Number.isNaN(a) && Number.isNaN(b))) return true;
  if (typeof a !== "object" || typeof b !== "object" || !a || !b) return false;
  if (isCollection(a)) return isCollection(b) && collectionsEqual(a, b);
  if (isCollection(b) || Object.getPrototypeOf(a) !== Object.getPrototypeOf(b)) return false;
  if (Array.isArray(a) && Array.isArray(b)) {
    return a.length === b.length && a.every((element, place) => valueEquals(element, b[place]));
  }
  // Native Maps and Sets have no fields to compare, so two of them never count as equal.
  if (Symbol.iterator in a) return false;
  const names = Object.keys(a);
  return (
    names.length === Object.keys(b).length &&
    names.every((name) => name in b && valueEquals(a[name as never], b[name as never]))
  );
}

type AnyCollection = Collection<unknown, unknown>;

// Declare these as plain functions. As type guards, they would narrow a collection to `never`.
const collectionKindChecks: readonly ((value: unknown) => boolean)[] = [
  isKeyed,
  isIndexed,
  isOrdered,
];

function collectionsEqual(a: AnyCollection, b: AnyCollection): boolean {
  if (a.count() !== b.count() || collectionKindChecks.some((isKind) => isKind(a) !== isKind(b)))
    return false;
  const [isKeyedKind, , isOrderedKind] = collectionKindChecks.map((isKind) => isKind(a));
  if (isOrderedKind) {
    const others = [...b.entries()];
    return [...a.entries()].every((entry, place) => valueEquals(entry, others[place]));
  }
  return isKeyedKind
    ? [...a.entries()].every(([key, value]) => b.has(key) && valueEquals(value, b.get(key)))
    : [...a.values()].every((value) => b.includes(value));
}
