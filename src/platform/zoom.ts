// All places are measured from the middle of the screen. The phone runs these functions beside its
// drawing, as the fingers move.

type Point = Readonly<{ x: number; y: number }>;

export type Size = Readonly<{ width: number; height: number }>;

/** Where the middle of a picture is, and how much it is enlarged. */
type Zoom = Point & Readonly<{ scale: number }>;

export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 };

const MAX_SCALE = 6;

/** Android ends an app that draws a picture of more than 100 MB, at four bytes for each pixel. */
const MAX_PIXELS = 25_000_000;

/**
 * How many times larger than the screen a picture is laid out, to stay sharp when it is enlarged:
 * phones keep no more of its pixels than the place that it is given has.
 */
export const sharpnessOn = ({ width, height }: Size, pixelRatio: number): number =>
  Math.min(3, Math.sqrt(MAX_PIXELS / (width * height)) / pixelRatio);

/** Enlarges a picture around a point, which stays where it is. */
export function zoomAround({ scale, x, y }: Zoom, factor: number, point: Point): Zoom {
  "worklet";
  const newScale = Math.min(Math.max(scale * factor, 1), MAX_SCALE);
  const growth = newScale / scale;
  return {
    scale: newScale,
    x: point.x - (point.x - x) * growth,
    y: point.y - (point.y - y) * growth,
  };
}

/** Moves a picture back as far as there is a gap beside it that it could fill. */
export function withoutGaps({ scale, x, y }: Zoom, picture: Size, screen: Size): Zoom {
  "worklet";
  // The whole picture just fits on the screen when it is not enlarged.
  const fit = Math.min(screen.width / picture.width, screen.height / picture.height) * scale;
  const maxX = Math.max(0, (picture.width * fit - screen.width) / 2);
  const maxY = Math.max(0, (picture.height * fit - screen.height) / 2);
  return {
    scale,
    x: Math.min(Math.max(x, -maxX), maxX),
    y: Math.min(Math.max(y, -maxY), maxY),
  };
}
