import { availableResources, i18n } from "./i18nSetup";
import type { Language, TranslationTable, Values } from "./translate";

type Lookup = [key: string, values: Values, text: string];

test.each<Lookup>([
  ["Password must be at least 4 characters", {}, "Password must be at least 4 characters"],
  ["space|archived", {}, "archived"],
  ["space|lost", {}, "space|lost"],
  ["notification|from", {}, "notification|from"],
  [" card_count", { count: 1 }, " card"],
  [" card_count", { count: 0 }, " cards"],
  ["activity| removed ", { context: "self_capital" }, " removed "],
  ["since hour on day ", { sinceHour: 9, sinceDate: "May 1" }, "since 9 on May 1 "],
  ["Message {{target}}", { target: "$& <b> {{target}}" }, "Message $& <b> {{target}}"],
  ["Message {{target}}", {}, "Message "],
  ["{{ done }} of {{total, number}}", { done: 0, total: 3 }, "0 of 3"],
])("%j with %j reads %j", (key, values, text) => {
  expect(i18n.t(key, values)).toBe(text);
});

test.each<[Language, ...Lookup]>([
  ["pl", " card_count", { count: 1 }, " Karta"],
  ["pl", " card_count", { count: 22 }, " Karty"],
  ["pl", " card_count", { count: 112 }, " Kart"],
  ["pl", " card_count", { count: 0 }, " Kart"],
  ["pl", " card_count", {}, " card"],
  ["pl", "activity| removed ", { context: "other", count: 2 }, " usunął/ęła "],
  ["fr", " card_count", { count: 0 }, " carte"],
  ["hu", " card_count", { count: 0 }, " kártyák"],
  ["hu", "since hour on day ", { sinceHour: 9, sinceDate: "May 1" }, "since 9 on May 1 "],
])("in %s, %j with %j reads %j", (language, key, values, text) => {
  const replaced = jest.replaceProperty(i18n, "language", language);
  expect(i18n.t(key, values)).toBe(text);
  replaced.restore();
});

/** All texts of a table, under their paths. */
const textsOf = (table: TranslationTable, group = ""): [path: string, text: string][] =>
  Object.entries(table).flatMap(([key, entry]) =>
    typeof entry === "string" ? [[group + key, entry]] : textsOf(entry, `${group}${key}|`),
  );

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

  const english = textsOf(availableResources.en.translations);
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
