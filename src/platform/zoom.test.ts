import { sharpnessOn, unzoomed, withoutGaps, zoomAround } from "./zoom";

const screen = { width: 400, height: 800 };
const square = { width: 1000, height: 1000 };

test("the point between the fingers stays where it is, also past the limits", () => {
  const point = { x: 100, y: 50 };
  const once = zoomAround(unzoomed, 2, point);
  expect(once).toEqual({ scale: 2, x: -100, y: -50 });
  expect(zoomAround(once, 0.1, point)).toEqual(unzoomed);
});

test.each([
  ["inside its edges", { scale: 4, x: 500, y: -300 }, { x: 500, y: -300 }],
  ["past its edges", { scale: 4, x: 900, y: -900 }, { x: 600, y: -400 }],
  ["that is lower than the screen", { scale: 1.5, x: 0, y: 70 }, { x: 0, y: 0 }],
])("a picture moved %s", (_name, zoom, place) => {
  expect(withoutGaps(zoom, square, screen)).toMatchObject(place);
});

test.each([
  ["an Android phone", { width: 412, height: 915 }, 2.625, 3],
  ["a tablet of very many pixels", { width: 1480, height: 924 }, 2, 2.1],
])("a picture on %s has as many pixels as it can draw", (_name, size, pixelRatio, sharpness) => {
  expect(sharpnessOn(size, pixelRatio)).toBeCloseTo(sharpness, 1);
});
