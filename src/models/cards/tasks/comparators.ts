import { SortOrder } from "@/models/cards/filters/filterEnums";

const toUpperCaseText = (text: string | null | undefined) => (text ?? "").toUpperCase();

/** Compares two texts, ignoring upper and lower case. A missing text counts as empty. */
export function compareString(
  a: string | null | undefined,
  b: string | null | undefined,
  direction: SortOrder,
): number {
  const [first, second] = direction === SortOrder.ASC ? [a, b] : [b, a];
  if (toUpperCaseText(first) === toUpperCaseText(second)) return 0;
  return toUpperCaseText(first) < toUpperCaseText(second) ? -1 : 1;
}

/** Compares two numbers. A missing number always comes last, whatever the direction. */
export function compareNumbers(
  a: number | null | undefined,
  b: number | null | undefined,
  direction: SortOrder,
): number {
  if (a == null || b == null) return Number(a == null) - Number(b == null);
  return direction === SortOrder.ASC ? a - b : b - a;
}
