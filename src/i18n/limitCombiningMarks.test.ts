import { limitCombiningMarks } from "./limitCombiningMarks";

test.each([
  "ที่นั่น กำลัง น้ำ ผู้ใหญ่",
  "Tiếng Việt: nghĩa, ướt, lượng".normalize("NFD"),
  "בְּרֵאשִׁ֖ית בָּרָ֣א אֱלֹהִ֑ים",
  "ཧཱུྃ ཧྐྵྨླྺྼྻྂ",
  "👨‍👩‍👧‍👦 🏴󠁧󠁢󠁥󠁮󠁧󠁿 1️⃣ 👩🏽‍❤️‍💋‍👨🏿",
])("keeps all combining marks in the text %s", (text) => {
  const long = `${text} `.repeat(20);
  expect(limitCombiningMarks(long)).toBe(long);
});

test.each([
  ["accents", "\u0301"],
  ["accents between joiners", "\u0301\u200d"],
  ["skin tones", "🏽"],
])("limits thousands of %s on one letter", (_, marks) => {
  const text = limitCombiningMarks(`Jose${marks.repeat(10_000)} 👩🏽`);
  expect(text).toMatch(/^Jose\P{L}+ 👩🏽$/u);
  expect(text.length).toBeLessThan(80);
});
