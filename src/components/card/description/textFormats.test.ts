import { formatSelectedText, type TextFormat } from "./textFormats";

/** Square brackets surround the selected text. */
test.each<[TextFormat, text: string, marked: string]>([
  ["Bold", "a [big] dog", "a *[big]* dog"],
  ["Italic", "a *[big]* dog", "a *_[big]_* dog"],
  ["Underline", "ab[]", "ab__[]__"],
  ["Code", "[]", "`[]`"],
  ["Code", "run [a b]", "run `[a b]`"],
  ["Code", "[a\nb]", "```\n[a\nb]\n```"],
])("applies the format %s to the text in brackets: %j becomes %j", (mark, given, marked) => {
  const start = given.indexOf("[");
  const end = given.indexOf("]") - 1;
  const plain = given.replace(/[[\]]/g, "");
  const { text, selection } = formatSelectedText(plain, { start, end }, mark);
  const selected = text.slice(selection.start, selection.end);
  expect(`${text.slice(0, selection.start)}[${selected}]${text.slice(selection.end)}`).toBe(marked);
});
