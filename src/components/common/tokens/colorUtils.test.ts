/*
 * Checks the colour helpers against tables of inputs and exact output strings, including inputs
 * that give null. Several inputs come from the palette, so changing those tokens can make these
 * tests fail.
 */
import { colors } from "./colors";
import {
  getColorWithAlpha,
  getColorWithLightness,
  getLighterColor,
  getShadedColor,
} from "./colorUtils";

const { black40Color, blackColor, blueGreyColor, clearBlueColor, cloudyBlueColor, mangoColor } =
  colors;

test.each([
  [cloudyBlueColor, 0.3, "rgba(185,195,206,0.3)"],
  ["B9C3CE", 1, "rgba(185,195,206,1)"],
  [blackColor, 0.5, null],
  [`${cloudyBlueColor}ff`, 0.5, null],
  [cloudyBlueColor, 0, null],
  ["", 0.5, null],
  [undefined, 0.5, null],
])("the color %s with an alpha of %s is %s", (color, alpha, result) => {
  expect(getColorWithAlpha(color, alpha)).toBe(result);
});

// Ten percent of 255 is 25.5, and the sum is rounded down: a channel of 112 becomes 137 (`89`) or
// 86 (`56`).
test.each([
  [blueGreyColor, 10, "#89a1ba"],
  [blueGreyColor, -10, "#566e87"],
  [clearBlueColor, -100, "#000000"],
  [mangoColor, 20, "#ffe35e"],
  [black40Color, 10, null],
])("the color %s shaded by %s percent is %s", (color, percent, result) => {
  expect(getShadedColor(color, percent)).toBe(result);
});

// `#ff0040` covers a negative hue: (0 - 64) / 255 is about -0.25, which wraps to 5.75 sextants, or
// 345 degrees.
test.each([
  ["#ff0000", 25, "hsl(0, 100%, 25%)"],
  ["#80c080", 50, "hsl(120, 34%, 50%)"],
  ["#4000ff", 50, "hsl(255, 100%, 50%)"],
  ["#ff0040", 50, "hsl(345, 100%, 50%)"],
  ["#808080", 50, "hsl(0, 0%, 50%)"],
])("the color %s with a lightness of %s percent is %s", (color, lightness, result) => {
  expect(getColorWithLightness(color, lightness)).toBe(result);
});

// `#ffd0d0` has a lightness of about 91 percent. Times 1.2 that is 109, so the result is capped at
// 100.
test.each([
  ["#80c080", "hsl(120, 34%, 75%)"],
  ["#ffd0d0", "hsl(0, 100%, 100%)"],
  ["red", null],
])("the color %s made 20 percent lighter is %s", (color, result) => {
  expect(getLighterColor(color, 1.2)).toBe(result);
});
