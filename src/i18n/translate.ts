/** Texts by key. A group of texts is a nested table. */
export interface TranslationTable {
  readonly [key: string]: string | TranslationTable;
}

export type Language = "en" | "pl" | "hu" | "fr";

export type Resources = Readonly<Record<Language, { readonly translations: TranslationTable }>>;

/** Values for placeholders. `count` selects the plural form, and `context` a variant of a text. */
export type TranslationValues = Readonly<Record<string, string | number | null | undefined>>;

/**
 * Returns the text of a key in the first language that has it, with `values` in its placeholders.
 * Without a translation, the key itself is the text.
 */
export function translate(
  resources: Resources,
  languages: readonly Language[],
  key: string,
  values: TranslationValues,
): string {
  const text = findText(resources, languages, key, values) ?? key;
  return text.replace(/\{\{([^,}]*)(?:,[^}]*)?\}\}/g, (_, name: string) =>
    String(values[name.trim()] ?? ""),
  );
}

function findText(
  resources: Resources,
  languages: readonly Language[],
  key: string,
  { count, context }: TranslationValues,
): string | undefined {
  const keyInContext = context ? `${key}_${context}` : key;
  for (const language of languages) {
    const ending = typeof count === "number" ? pluralEndings[language](count) : "";
    for (const path of [keyInContext + ending, keyInContext, key + ending, key]) {
      const text = getTextAtPath(resources[language].translations, path);
      if (text) return text;
    }
  }
  return undefined;
}

/**
 * Returns the text at a path such as "space|archived", which is "archived" in the group "space".
 */
function getTextAtPath(table: TranslationTable, path: string): string | undefined {
  let entry: string | TranslationTable | undefined = table;
  for (const name of path.split("|")) {
    entry = typeof entry === "object" ? entry[name] : undefined;
  }
  return typeof entry === "string" ? entry : undefined;
}

const getDefaultPluralEnding = (count: number) => (count === 1 ? "" : "_plural");

// Don't use `Intl.PluralRules`, which the JavaScript engine on iOS and Android does not have.
const pluralEndings: Readonly<Record<Language, (count: number) => string>> = {
  en: getDefaultPluralEnding,
  hu: getDefaultPluralEnding,
  fr: (count) => (count < 2 ? "" : "_plural"),
  pl(count) {
    if (count === 1) return "_0";
    const isFew = [2, 3, 4].includes(count % 10) && ![12, 13, 14].includes(count % 100);
    return isFew ? "_1" : "_2";
  },
};
