type Value = string | number | boolean | null | undefined;

export type Query = Readonly<Record<string, Value | readonly Value[]>>;

/**
 * Adds a query to a path. Its members stand in the order of their names, so that equal queries give
 * equal texts; lists are joined by commas, and what has no value is left out.
 */
export function formatUrl<Path extends string>(path: Path, query: Query = {}) {
  const pairs = Object.keys(query)
    .sort()
    .flatMap((name) => {
      const text = textOf(query[name]);
      return text === undefined ? [] : `${encode(name)}=${text}`;
    });
  return pairs.length === 0 ? path : (`${path}?${pairs.join("&")}` as const);
}

function textOf(value: Query[string]): string | undefined {
  if (typeof value !== "object") return value === undefined ? undefined : encode(value);
  const elements = value?.filter((element) => element != null && element !== "") ?? [];
  return elements.map(encode).join(",") || undefined;
}

/** As `encodeURIComponent`, and also the five characters that it leaves. */
const encode = (value: Value) =>
  encodeURIComponent(String(value)).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );
