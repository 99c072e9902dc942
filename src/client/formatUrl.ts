type Value = string | number | boolean | null | undefined;

export type Query = Readonly<Record<string, Value | readonly Value[]>>;

/**
 * Appends query parameters to a path, sorted by name, so that equal queries give equal URLs. Joins
 * lists with commas, and leaves out null, undefined and empty lists.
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

/** Like `encodeURIComponent`, but also encodes the characters ! ' ( ) and *. */
const encode = (value: Value) =>
  encodeURIComponent(String(value)).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );
