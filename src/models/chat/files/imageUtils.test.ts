import { isImage } from "./contentTypes";
import { getScaledThumbnailDimension, getThumbnailDimensions, getThumbnailUrl } from "./imageUtils";

test.each([
  ["a wide image", getThumbnailDimensions(400, 200, 100), [100, 50]],
  ["a high image", getThumbnailDimensions(200, 400, 100), [50, 100]],
  ["a small image that keeps its size", getThumbnailDimensions(300, 200, 100, true), [300, 200]],
  ["an image of unknown size", getThumbnailDimensions(400, null, 100), [100, 100]],
  ["a wide image in a box", getScaledThumbnailDimension(1000, 500, 200, 200), [200, 100]],
  ["a high image in a box", getScaledThumbnailDimension(100, 400, 200, 200), [50, 200]],
  ["an image smaller than its box", getScaledThumbnailDimension(50, 50, 200, 200), [50, 50]],
])("scales images to thumbnails without distortion: %s", (_name, { width, height }, size) => {
  expect([width, height]).toEqual(size);
});

test("detects images by their content type, and builds the URLs of their thumbnails", () => {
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
