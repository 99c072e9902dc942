import { i18n } from "./i18nSetup";
import type { Language, TranslationValues } from "./translate";

type Lookup = [key: string, values: TranslationValues, text: string];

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
])("the text for key %j with values %j is %j", (key, values, text) => {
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
])("in language %s, the text for key %j with values %j is %j", (language, key, values, text) => {
  const replaced = jest.replaceProperty(i18n, "language", language);
  expect(i18n.t(key, values)).toBe(text);
  replaced.restore();
});
