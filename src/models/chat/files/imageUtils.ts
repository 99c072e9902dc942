import { Config } from "@/client/serviceContainer";
import { CropRule, ImageSize } from "./imageEnums";

export const getImageDimensions = (width: number, height = width) => `${width}x${height}`;

/** Where the resize service gives a smaller copy of a stored picture. */
export const getThumbnailUrl = (
  url: string | null | undefined,
  size: number = ImageSize.MEDIUM,
  cropRule: CropRule = CropRule.FILL_CONTENT,
): string =>
  url ? `${Config.amazonResizeUrl}${getImageDimensions(size)}${cropRule}/${getFileName(url)}` : "";

/** As it can stand in a query: it is not decoded, but "&" would end it. */
const getFileName = (url: string) =>
  url
    .replace(/[?#].*/s, "")
    .split("/")
    .at(-1)
    ?.replaceAll("&", "%26") ?? "";

interface PhotoSize {
  readonly width: number;
  readonly height: number;
}
type GivenSize = { readonly [Side in keyof PhotoSize]?: number | null | undefined };

export const isPhotoDimesionsNotNull = (photo: GivenSize): photo is PhotoSize =>
  Boolean(photo.width && photo.height);

export const isPhotoSmallerThanSize = ({ width, height }: PhotoSize, size: number): boolean =>
  width < size && height < size;

/** The size of a thumbnail whose longer side is given. */
export function getThumbnailDimensions(
  width: GivenSize["width"],
  height: GivenSize["height"],
  size: number,
  keepSmallImages = false,
): PhotoSize {
  const photo = { width, height };
  if (!isPhotoDimesionsNotNull(photo)) return { width: size, height: size };
  if (keepSmallImages && isPhotoSmallerThanSize(photo, ImageSize.MEDIUM)) return photo;
  return scale(photo, size / Math.max(photo.width, photo.height));
}

/** The size of a picture that has to fit into a box. None is enlarged. */
export function getScaledThumbnailDimension(
  width: GivenSize["width"],
  height: GivenSize["height"],
  maxWidth: number,
  maxHeight: number,
): PhotoSize {
  const photo = { width, height };
  if (!isPhotoDimesionsNotNull(photo)) return { width: maxWidth, height: maxHeight };
  return scale(photo, Math.min(1, maxWidth / photo.width, maxHeight / photo.height));
}

const scale = ({ width, height }: PhotoSize, factor: number): PhotoSize => ({
  width: width * factor,
  height: height * factor,
});
