type Channels = readonly [red: number, green: number, blue: number];

/** Only colours of six hexadecimal digits are understood, with or without "#". */
function parseHexColor(color: string): Channels | null {
  const [, red, green, blue] = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color) ?? [];
  return red && green && blue
    ? [Number.parseInt(red, 16), Number.parseInt(green, 16), Number.parseInt(blue, 16)]
    : null;
}

/** Null, too, for an alpha of 0. */
export function getColorWithAlpha(
  color: string | null | undefined,
  alpha: number | null | undefined,
): string | null {
  const channels = color && alpha ? parseHexColor(color) : null;
  return channels && `rgba(${channels.join(",")},${alpha})`;
}

/** Gives the colour another lightness, from 0 to 100 percent. Null, too, for a lightness of 0. */
export function getColorWithLightness(
  color: string | null | undefined,
  lightness: number | null | undefined,
): string | null {
  const channels = color && lightness ? parseHexColor(color) : null;
  if (!channels) return null;
  const { hue, saturation } = getHueAndSaturation(channels);
  return `hsl(${Math.round(hue)}, ${Math.round(saturation)}%, ${lightness}%)`;
}

/** Multiplies the lightness of a colour, up to white. */
export function getLighterColor(color: string, factor: number): string | null {
  const channels = parseHexColor(color);
  if (!channels) return null;
  const lightness = ((Math.max(...channels) + Math.min(...channels)) / 2 / 255) * 100;
  return getColorWithLightness(color, Math.min(100, Math.round(factor * lightness)));
}

/** Lightens a colour by a percentage of the full scale, or darkens it by a negative one. */
export function getShadedColor(color: string, percent: number): string | null {
  const channels = parseHexColor(color)?.map((channel) => {
    const shaded = Math.floor(channel + (percent / 100) * 255);
    return Math.min(255, Math.max(0, shaded)).toString(16).padStart(2, "0");
  });
  return channels ? `#${channels.join("")}` : null;
}

/** The hue in degrees and the saturation in percent. */
function getHueAndSaturation([red, green, blue]: Channels) {
  const highest = Math.max(red, green, blue);
  const lowest = Math.min(red, green, blue);
  const range = highest - lowest;
  if (range === 0) return { hue: 0, saturation: 0 };
  const sextant =
    highest === red
      ? ((green - blue) / range + 6) % 6
      : highest === green
        ? (blue - red) / range + 2
        : (red - green) / range + 4;
  const saturation = range / (255 - Math.abs(highest + lowest - 255));
  return { hue: sextant * 60, saturation: saturation * 100 };
}
