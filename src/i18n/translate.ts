/** Texts by their keys, and groups of them, which are tables of their own. */
export interface TranslationTable {
  readonly [key: string]: string | TranslationTable;
}

export type Language = "en" | "pl" | "hu" | "fr";

export type Resources = Readonly<Record<Language, { readonly translations: TranslationTable }>>;

/** What fills the placeholders of a text. `count` and `context` also choose among its forms. */
export type Values = Readonly<Record<string, string | number | null | undefined>>;

/** The text of a key in the first language that has one, or else the key, with `values` filled in. */
export function translate(
  resources: Resources,
  languages: readonly Language[],
  key: string,
  values: Values,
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
  { count, context }: Values,
): string | undefined {
  const keyInContext = context ? `${key}_${context}` : key;
  for (const language of languages) {
    const ending = typeof count === "number" ? pluralEndings[language](count) : "";
    for (const path of [keyInContext + ending, keyInContext, key + ending, key]) {
      const text = textAt(resources[language].translations, path);
      if (text) return text;
    }
  }
  return undefined;
}

/** "space|archived" is the text "archived" of the group "space". */
function textAt(table: TranslationTable, path: string): string | undefined {
  let entry: string | TranslationTable | undefined = table;
  for (const name of path.split("|")) {
    entry = typeof entry === "object" ? entry[name] : undefined;
  }
  return typeof entry === "string" ? entry : undefined;
}

const endingUnlessOne = (count: number) => (count === 1 ? "" : "_plural");

// Our own rules: the phone's engine has no `Intl.PluralRules`.
const pluralEndings: Readonly<Record<Language, (count: number) => string>> = {
  en: endingUnlessOne,
  hu: endingUnlessOne,
  fr: (count) => (count < 2 ? "" : "_plural"),
  pl(count) {
    if (count === 1) return "_0";
    const isFew = [2, 3, 4].includes(count % 10) && ![12, 13, 14].includes(count % 100);
    return isFew ? "_1" : "_2";
  },
};
