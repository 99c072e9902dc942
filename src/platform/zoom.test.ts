import { getLayoutScale, unzoomed, closeGaps, zoomAround } from "./zoom";

const screen = { width: 400, height: 800 };
const square = { width: 1000, height: 1000 };

test("keeps the point between the fingers in place when the user zooms an image", () => {
  const point = { x: 100, y: 50 };
  const once = zoomAround(unzoomed, 2, point);
  expect(once).toEqual({ scale: 2, x: -100, y: -50 });
  expect(zoomAround(once, 0.1, point)).toEqual(unzoomed);
});

test.each([
  ["moved a little", { scale: 4, x: 500, y: -300 }, { x: 500, y: -300 }],
  ["moved too far", { scale: 4, x: 900, y: -900 }, { x: 600, y: -400 }],
  ["lower than the screen", { scale: 1.5, x: 0, y: 70 }, { x: 0, y: 0 }],
])("shows no unnecessary gap beside an enlarged image (%s)", (_name, zoom, place) => {
  expect(closeGaps(zoom, square, screen)).toMatchObject(place);
});

test.each([
  ["an Android phone", { width: 412, height: 915 }, 2.625, 3],
  ["a tablet with a very high resolution", { width: 1480, height: 924 }, 2, 2.1],
])(
  "limits the resolution of an enlarged image to what %s can render",
  (_name, size, pixelRatio, sharpness) => {
    expect(getLayoutScale(size, pixelRatio)).toBeCloseTo(sharpness, 1);
  },
);
