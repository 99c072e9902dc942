import { availableResources } from "./i18nSetup";
import type { Language, TranslationTable } from "./translate";

/** Returns all texts of a table with their paths. */
const flattenTexts = (table: TranslationTable, group = ""): [path: string, text: string][] =>
  Object.entries(table).flatMap(([key, entry]) =>
    typeof entry === "string" ? [[group + key, entry]] : flattenTexts(entry, `${group}${key}|`),
  );

const english = flattenTexts(availableResources.en.translations);

test("most English texts are equal to their keys", () => {
  const ownTexts = english.filter(
    ([path, text]) =>
      !/^activity\||_plural$/.test(path) && text !== path.slice(path.lastIndexOf("|") + 1),
  );
  expect(Object.fromEntries(ownTexts)).toEqual({
    " new messages ": "{{count}} new message ",
    "since hour on day ": "since {{sinceHour}} on {{sinceDate}} ",
    linkExpireReason: "<1></1><3></3>.",
    newMessagePlaceholder: "Message",
    "{{count}} spaces": "{{count}} space",
    " card_count": " card",
    "notification|removed_assignment ": "unassigned ",
    "notification|assigned_to": "to",
    "notification|assigned_from": "from",
    "notification|checklist_item": "checklist item",
    "notification|from|checklist_item": "checklist item",
    "notification|in|checklist_item": "checklist item",
  });
  expect(english.map(([path]) => path)).toEqual(
    expect.arrayContaining([
      "Field must contain your name and surname e.g. Jane Smith",
      "Please try again later or contact us at support@vendaro.test",
      "1) Log in to {{applicationName}} and add https://vendaro.test to allowed origins, you can find it ",
      '3) Click "Complete in {{applicationName}}"',
      "Ups... \n Something went wrong!",
      expect.stringMatching(/^([^.]+\.\n +){3}[^.]+\.$/),
    ]),
  );
});

/** Returns all keys of a language. Ignores plural endings, which differ between languages. */
const getKeysWithoutPlurals = (language: Language) =>
  new Set(
    flattenTexts(availableResources[language].translations).map(([path]) =>
      path.replace(/_[01]$/, "").replace(/_2$/, "_plural"),
    ),
  );

const getPlaceholders = (text: string) =>
  text
    .match(/\{\{\w+\}\}|<\/?\d+>|\n/g)
    ?.sort()
    .join();
const getOuterSpaces = (text: string) => text.replace(/\S(.*\S)?/s, "…");

/** Matches texts whose translation may start or end with other spaces than the English text. */
const keysWithOtherSpaces = /_capital$|^activity\|(You| added card _self)$|^ new messages /;

test.each<[Language, mayBeEmpty: RegExp | null]>([
  ["pl", null],
  ["hu", /^since hour on day $/],
  ["fr", /^notification\|.+\|/],
])(
  "language %s has all texts, with the same placeholders and tags as in English",
  (language, mayBeEmpty) => {
    expect(getKeysWithoutPlurals(language)).toEqual(getKeysWithoutPlurals("en"));
    const originals = new Map(english);
    const misfits = flattenTexts(availableResources[language].translations).filter(
      ([path, text]) => {
        if (!text) return !mayBeEmpty?.test(path);
        const original = originals.get(path.replace(/_[012]$/, ""));
        if (original === undefined || getPlaceholders(text) !== getPlaceholders(original))
          return true;
        return getOuterSpaces(text) !== getOuterSpaces(original) && !keysWithOtherSpaces.test(path);
      },
    );
    expect(misfits).toEqual([]);
  },
);
