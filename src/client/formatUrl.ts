type QueryValue = string | number | boolean | null | undefined;

export type Query = Readonly<Record<string, QueryValue | readonly QueryValue[]>>;

/**
 * Appends query parameters to a path, sorted by name, so that equal queries give equal URLs. Joins
 * lists with commas, and leaves out null, undefined and empty lists.
 */
export function formatUrl<Path extends string>(path: Path, query: Query = {}) {
  const pairs = Object.keys(query)
    .sort()
    .flatMap((name) => {
      const text = formatQueryValue(query[name]);
      return text === undefined ? [] : `${encodeQueryText(name)}=${text}`;
    });
  return pairs.length === 0 ? path : (`${path}?${pairs.join("&")}` as const);
}

function formatQueryValue(value: Query[string]): string | undefined {
  if (typeof value !== "object") return value === undefined ? undefined : encodeQueryText(value);
  const elements = value?.filter((element) => element != null && element !== "") ?? [];
  return elements.map(encodeQueryText).join(",") || undefined;
}

/** Like `encodeURIComponent`, but also encodes the characters ! ' ( ) and *. */
const encodeQueryText = (value: QueryValue) =>
  encodeURIComponent(String(value)).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );
