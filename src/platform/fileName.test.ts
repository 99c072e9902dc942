import { toSafeFileName, addCopyNumber } from "./fileName";

test.each([
  ["my%20photo.png", "my%20photo.png"],
  ["../../etc/hosts", ".._.._etc_hosts"],
  ["..", "file"],
  ["", "file"],
  ["a\n\u0000b.txt", "a__b.txt"],
  ["plan\u202efdp.apk", "planfdp.apk"],
  ["\u2067۱۲\u200cم\u2069 👩\u200d💻.txt", "۱۲\u200cم 👩\u200d💻.txt"],
  [`${"a".repeat(300)}.pdf`, `${"a".repeat(236)}.pdf`],
  [`${"报".repeat(150)}.pdf`, `${"报".repeat(78)}.pdf`],
])("converts %j to a safe file name", (text, name) => {
  expect(toSafeFileName(text)).toBe(name);
});

test("adds a copy number before the file extension", () => {
  const names = ["plan.v2.pdf", "README"].map((name) => addCopyNumber(name, 1));
  expect(names).toEqual(["plan.v2 (1).pdf", "README (1)"]);
});
