import { SortOrder } from "@/models/cards/filters/filterEnums";

const upperCased = (text: string | null | undefined) => (text ?? "").toUpperCase();

/** Compares texts whatever their case; a missing one is empty. */
export function compareString(
  a: string | null | undefined,
  b: string | null | undefined,
  direction: SortOrder,
): number {
  const [first, second] = direction === SortOrder.ASC ? [a, b] : [b, a];
  if (upperCased(first) === upperCased(second)) return 0;
  return upperCased(first) < upperCased(second) ? -1 : 1;
}
