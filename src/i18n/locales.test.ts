import { availableResources } from "./i18nSetup";
import type { Language, TranslationTable } from "./translate";

/** All texts of a table, under their paths. */
const textsOf = (table: TranslationTable, group = ""): [path: string, text: string][] =>
  Object.entries(table).flatMap(([key, entry]) =>
    typeof entry === "string" ? [[group + key, entry]] : textsOf(entry, `${group}${key}|`),
  );

const english = textsOf(availableResources.en.translations);

test("the tables are complete, and their keys stand as they were written", () => {
  const groupSizes = (language: Language) => {
    const sizes: Record<string, number> = {};
    for (const [path] of textsOf(availableResources[language].translations)) {
      const group = path.slice(0, path.lastIndexOf("|") + 1);
      sizes[group] = (sizes[group] ?? 0) + 1;
    }
    return sizes;
  };
  const sizes = {
    "": 1064,
    "activity|": 68,
    "activity|set|": 6,
    "notification|": 42,
    "notification|from|": 4,
    "notification|in|": 4,
    "notification|change|": 1,
    "notification|invite|": 2,
    "notification|privacy|": 2,
    "question|": 2,
    "JumpTo|": 2,
    "space|": 2,
  };
  expect(groupSizes("en")).toEqual(sizes);
  expect(groupSizes("hu")).toEqual(sizes);
  expect(groupSizes("fr")).toEqual(sizes);
  // Four texts take a count, and Polish has three forms of each instead of two.
  expect(groupSizes("pl")).toEqual({ ...sizes, "": 1068 });

  const ownTexts = english.filter(
    ([path, text]) =>
      !path.startsWith("activity|") && text !== path.slice(path.lastIndexOf("|") + 1),
  );
  expect(Object.fromEntries(ownTexts)).toEqual({
    " new messages ": "{{count}} new message ",
    " new messages _plural": "{{count}} new messages ",
    "since hour on day ": "since {{sinceHour}} on {{sinceDate}} ",
    linkExpireReason: "<1></1><3></3>.",
    newMessagePlaceholder: "Message",
    "{{count}} spaces": "{{count}} space",
    "{{count}} spaces_plural": "{{count}} spaces",
    "Add user_plural": "Add users",
    " card_count": " card",
    " card_count_plural": " cards",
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

const marksOf = (text: string) =>
  text
    .match(/\{\{\w+\}\}|<\/?\d+>|\n/g)
    ?.sort()
    .join();
const blanksAround = (text: string) => text.replace(/\S(.*\S)?/s, "…");

/** What opens a sentence, or stands in it elsewhere than in English. */
const hasOwnBlanks = /_capital$|^activity\|(You| added card _self)$|^ new messages /;

test.each<[Language, mayBeEmpty: RegExp | null]>([
  ["pl", null],
  ["hu", /^since hour on day $/],
  ["fr", /^notification\|.+\|/],
])(
  "the texts in %s keep placeholders, tags, line breaks and outer blanks",
  (language, mayBeEmpty) => {
    const originals = new Map(english);
    const misfits = textsOf(availableResources[language].translations).filter(([path, text]) => {
      if (!text) return !mayBeEmpty?.test(path);
      const original = originals.get(path.replace(/_[012]$/, ""));
      if (original === undefined || marksOf(text) !== marksOf(original)) return true;
      return blanksAround(text) !== blanksAround(original) && !hasOwnBlanks.test(path);
    });
    expect(misfits).toEqual([]);
  },
);
