import { getEmojiCoordinates } from "./getEmojiCoordinates";
import { getEmojisToRender } from "./getEmojisToRender";

test.each([
  [":+1:", 14, 49],
  ["+1", 14, 49],
  [":+1::skin-tone-1:", 14, 49],
  [":+1::skin-tone-2:", 14, 50],
  [":+1::skin-tone-6:", 15, 2],
  [":tada::skin-tone-2:", 8, 28],
  [":constructor:", 0, 0],
])("finds the image of the emoji %s on the sprite sheet", (code, column, row) => {
  expect(getEmojiCoordinates(code)).toMatchObject({ sheet_x: column, sheet_y: row });
});

test("the emoji picker shows one category, or all emojis that match the typed text", () => {
  const names = (text: string) => getEmojisToRender(text, "Flags").map((emoji) => emoji.short_name);
  expect(names("").slice(0, 2)).toEqual(["checkered_flag", "triangular_flag_on_post"]);
  expect(names("melon")).toEqual(["melon", "watermelon"]);
  expect(names("Melon")).toEqual([]);
});
