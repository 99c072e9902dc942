import { isImage } from "./contentTypes";
import { getScaledThumbnailDimension, getThumbnailDimensions, getThumbnailUrl } from "./imageUtils";

test.each([
  ["wide", getThumbnailDimensions(400, 200, 100), [100, 50]],
  ["high", getThumbnailDimensions(200, 400, 100), [50, 100]],
  ["small and must keep its size", getThumbnailDimensions(300, 200, 100, true), [300, 200]],
  ["of unknown size", getThumbnailDimensions(400, null, 100), [100, 100]],
  ["wide and must fit into a box", getScaledThumbnailDimension(1000, 500, 200, 200), [200, 100]],
  ["high and must fit into a box", getScaledThumbnailDimension(100, 400, 200, 200), [50, 200]],
  ["smaller than its box", getScaledThumbnailDimension(50, 50, 200, 200), [50, 50]],
])("returns the display size of an image that is %s", (_name, { width, height }, size) => {
  expect([width, height]).toEqual(size);
});

test("detects images by their type, and builds the URLs of their thumbnails", () => {
  expect(["image/png", "image/vnd.adobe.photoshop", "", undefined].map(isImage)).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(getThumbnailUrl("https://files/a/photo.png")).toMatch(/=360x360_b\/photo\.png$/);
  expect(getThumbnailUrl("https://files/a/b%20&c.png?d=/e#f")).toMatch(/_b\/b%20%26c\.png$/);
  expect(getThumbnailUrl("")).toBe("");
});
