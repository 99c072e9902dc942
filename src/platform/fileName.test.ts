import { fileNameOf, numberedName } from "./fileName";

test.each([
  ["my%20photo.png", "my%20photo.png"],
  ["../../etc/hosts", ".._.._etc_hosts"],
  ["..", "file"],
  ["", "file"],
  ["a\n\u0000b.txt", "a__b.txt"],
  [`${"a".repeat(300)}.pdf`, `${"a".repeat(196)}.pdf`],
])("the file name made of %j", (text, name) => {
  expect(fileNameOf(text)).toBe(name);
});

test("copies have their number before the type", () => {
  const names = ["plan.v2.pdf", "README"].map((name) => numberedName(name, 1));
  expect(names).toEqual(["plan.v2 (1).pdf", "README (1)"]);
});
