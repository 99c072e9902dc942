import { ellipsizeInTheEnd, fuzzyMatches } from "./texts";

test.each([
  ["ano", "anna nowak", true],
  ["anna", "anna nowak", true],
  ["", "anna", true],
  ["nna ann", "anna", false],
  ["aan", "anna", false],
])("whether the characters of %j occur in %j", (phrase, text, matches) => {
  expect(fuzzyMatches(phrase, text)).toBe(matches);
});

test.each([
  ["12.5", "1..."],
  ["12", "12"],
  ["👍👍", "👍👍"],
  ["👍👍👍", "👍..."],
])("%s in two characters is %s", (text, shown) => {
  expect(ellipsizeInTheEnd(text, 2)).toBe(shown);
});
