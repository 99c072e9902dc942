/*
 * Computes small pictures pixel by pixel and packs them as PNG files, with zlib as the only help.
 * Both drawing functions hand encodePng a function from column and row to a colour. It fills one
 * buffer with all rows, compresses it and wraps it in chunks with checksums. The same arguments
 * give the same picture, as nothing here is random.
 */
import { deflateSync } from "node:zlib";

type Color = readonly [red: number, green: number, blue: number];

/** Draws an evening landscape as a demo photo. Each seed creates a different image. */
export function drawLandscape(seed: number, width = 720, height = 480): Buffer {
  // Seeds count from 0 in whole numbers: seed 4 takes the second colour, but -1 or 0.5 would find
  // none and mixColors would throw.
  const dusk = [
    [250, 176, 108],
    [108, 158, 214],
    [236, 132, 140],
  ][seed % 3] as unknown as Color;
  const hill = (layer: number, x: number) =>
    0.42 +
    0.17 * layer +
    0.07 * Math.sin(x * (3 + layer) + seed * 2.4 + layer) +
    0.03 * Math.sin(x * 11 + seed * layer);
  return encodePng(width, height, (column, row) => {
    const [x, y] = [column / width, row / height];
    // `y` grows downwards and the hills lie around 0.42, 0.59 and 0.76. A pixel near the bottom is
    // below all three lines, so the front hill, layer 2, is asked first. Layer 0 is a valid
    // result, hence the comparison with undefined.
    const layer = [2, 1, 0].find((one) => y > hill(one, x));
    if (layer !== undefined) return mixColors(dusk, [24, 44, 62], 0.45 + 0.25 * layer);
    const isSun = Math.hypot((x - 0.7) * (width / height), y - 0.3) < 0.07;
    return isSun ? [255, 244, 214] : mixColors([44, 62, 110], dusk, Math.min(1, y * 2));
  });
}

/** Draws a simple portrait, for a user's avatar. */
export const drawPortrait = (background: Color, skin: Color, hair: Color, size = 240) =>
  encodePng(size, size, (column, row) => {
    const [x, y] = [column / size - 0.5, row / size];
    // An ellipse centred at x = 0 and y = `top`, with `left` as half its height and `right` as
    // half its width.
    const isIn = (top: number, left: number, right: number) =>
      (x / right) ** 2 + ((y - top) / left) ** 2 < 1;
    if (isIn(0.45, 0.17, 0.14)) return y < 0.36 ? hair : skin;
    if (isIn(0.4, 0.2, 0.18) && y < 0.5) return hair;
    return isIn(1.05, 0.36, 0.34) ? mixColors(background, [255, 255, 255], 0.65) : background;
  });

const mixColors = (a: Color, b: Color, share: number): Color =>
  [0, 1, 2].map(
    (part) => (a[part] ?? 0) * (1 - share) + (b[part] ?? 0) * share,
  ) as unknown as Color;

/** Creates a PNG file from the colour of each pixel. */
function encodePng(width: number, height: number, colorAt: (column: number, row: number) => Color) {
  // Each row starts with a filter byte, which alloc leaves at 0. At width 720 a row takes 2161
  // bytes.
  const rows = Buffer.alloc(height * (1 + 3 * width));
  for (let row = 0; row < height; row++) {
    for (let column = 0; column < width; column++) {
      rows.set(colorAt(column, row).map(Math.round), row * (1 + 3 * width) + 1 + 3 * column);
    }
  }
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 2, 0, 0, 0]);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    createPngChunk("IHDR", header),
    createPngChunk("IDAT", deflateSync(rows)),
    createPngChunk("IEND", Buffer.alloc(0)),
  ]);
}

function createPngChunk(type: string, content: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(type), content]);
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(content.length);
  sum.writeUInt32BE(computeCrc32(named));
  return Buffer.concat([length, named, sum]);
}

/** Calculates the CRC-32 checksum that a PNG file needs. */
function computeCrc32(bytes: Buffer): number {
  let sum = -1;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit++) sum = (sum >>> 1) ^ (sum & 1 ? 0xedb88320 : 0);
  }
  // `>>> 0` makes the result unsigned, since writeUInt32BE throws on negative numbers.
  return ~sum >>> 0;
}
