// Positions are relative to the screen's centre. Functions marked "worklet" run on the UI thread.

type Point = Readonly<{ x: number; y: number }>;

export type Size = Readonly<{ width: number; height: number }>;

/** Position of an image's centre, and the factor by which the image is enlarged. */
type Zoom = Point & Readonly<{ scale: number }>;

export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 };

const MAX_SCALE = 6;

/** Android crashes an app that renders an image of more than 100 MB, at 4 bytes for each pixel. */
const MAX_PIXELS = 25_000_000;

/**
 * Returns how many times larger than the screen an image's layout must be. Devices keep only as
 * many pixels as the layout needs, so an enlarged image would be blurred with a smaller layout.
 */
export const getLayoutScale = ({ width, height }: Size, pixelRatio: number): number =>
  Math.min(3, Math.sqrt(MAX_PIXELS / (width * height)) / pixelRatio);

/** Enlarges an image around a point, which keeps its position on the screen. */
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

/** Moves an enlarged image so that it leaves no gap at an edge of the screen that it could fill. */
export function closeGaps({ scale, x, y }: Zoom, picture: Size, screen: Size): Zoom {
  "worklet";
  // At scale 1, the whole image just fits on the screen.
  const fit = Math.min(screen.width / picture.width, screen.height / picture.height) * scale;
  const maxX = Math.max(0, (picture.width * fit - screen.width) / 2);
  const maxY = Math.max(0, (picture.height * fit - screen.height) / 2);
  return {
    scale,
    x: Math.min(Math.max(x, -maxX), maxX),
    y: Math.min(Math.max(y, -maxY), maxY),
  };
}
