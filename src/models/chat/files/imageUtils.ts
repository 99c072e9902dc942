import { Config } from "@/client/serviceContainer";
import { CropRule, ImageSize } from "./imageEnums";

export const getImageDimensions = (width: number, height = width) => `${width}x${height}`;

/** Returns the URL of a smaller copy of an image. A separate service creates the copy. */
export const getThumbnailUrl = (
  url: string | null | undefined,
  size: number = ImageSize.MEDIUM,
  cropRule: CropRule = CropRule.FILL_CONTENT,
): string =>
  url
    ? `${Config.amazonResizeUrl}${getImageDimensions(size)}${cropRule}/${getEncodedFileName(url)}`
    : "";

/**
 * Returns the file name from a URL, for use in the query of another URL. The name is already
 * encoded, except for "&", which would end the query parameter.
 */
const getEncodedFileName = (url: string) =>
  url
    .replace(/[?#].*/s, "")
    .split("/")
    .at(-1)
    ?.replaceAll("&", "%26") ?? "";

interface PhotoSize {
  readonly width: number;
  readonly height: number;
}
type OptionalPhotoSize = { readonly [Side in keyof PhotoSize]?: number | null | undefined };

export const isPhotoDimesionsNotNull = (photo: OptionalPhotoSize): photo is PhotoSize =>
  Boolean(photo.width && photo.height);

export const isPhotoSmallerThanSize = ({ width, height }: PhotoSize, size: number): boolean =>
  width < size && height < size;

/** Returns the size of a thumbnail whose longer side has the length `size`. */
export function getThumbnailDimensions(
  width: OptionalPhotoSize["width"],
  height: OptionalPhotoSize["height"],
  size: number,
  keepSmallImages = false,
): PhotoSize {
  const photo = { width, height };
  if (!isPhotoDimesionsNotNull(photo)) return { width: size, height: size };
  if (keepSmallImages && isPhotoSmallerThanSize(photo, ImageSize.MEDIUM)) return photo;
  return scaleSize(photo, size / Math.max(photo.width, photo.height));
}

/** Returns the size of an image, scaled down to fit into a box. Small images are not enlarged. */
export function getScaledThumbnailDimension(
  width: OptionalPhotoSize["width"],
  height: OptionalPhotoSize["height"],
  maxWidth: number,
  maxHeight: number,
): PhotoSize {
  const photo = { width, height };
  if (!isPhotoDimesionsNotNull(photo)) return { width: maxWidth, height: maxHeight };
  return scaleSize(photo, Math.min(1, maxWidth / photo.width, maxHeight / photo.height));
}

const scaleSize = ({ width, height }: PhotoSize, factor: number): PhotoSize => ({
  width: width * factor,
  height: height * factor,
});
