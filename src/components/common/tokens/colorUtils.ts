type Channels = readonly [red: number, green: number, blue: number];

/** Parses a colour of six hexadecimal digits. Returns null for other formats. */
function parseHexColor(color: string): Channels | null {
  const [, red, green, blue] = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color) ?? [];
  return red && green && blue
    ? [Number.parseInt(red, 16), Number.parseInt(green, 16), Number.parseInt(blue, 16)]
    : null;
}

/** Adds an opacity to a colour. Returns null if the colour is invalid or `alpha` is 0. */
export function getColorWithAlpha(
  color: string | null | undefined,
  alpha: number | null | undefined,
): string | null {
  const channels = color && alpha ? parseHexColor(color) : null;
  return channels && `rgba(${channels.join(",")},${alpha})`;
}

/** Sets the lightness of a colour, in percent. Returns null for 0 or for an invalid colour. */
export function getColorWithLightness(
  color: string | null | undefined,
  lightness: number | null | undefined,
): string | null {
  const channels = color && lightness ? parseHexColor(color) : null;
  if (!channels) return null;
  const { hue, saturation } = getHueAndSaturation(channels);
  return `hsl(${Math.round(hue)}, ${Math.round(saturation)}%, ${lightness}%)`;
}

/** Multiplies the lightness of a colour by a factor. The lightest result is white. */
export function getLighterColor(color: string, factor: number): string | null {
  const channels = parseHexColor(color);
  if (!channels) return null;
  const lightness = ((Math.max(...channels) + Math.min(...channels)) / 2 / 255) * 100;
  return getColorWithLightness(color, Math.min(100, Math.round(factor * lightness)));
}

/** Adds a percentage of 255 to each channel. A negative percentage makes the colour darker. */
export function getShadedColor(color: string, percent: number): string | null {
  const channels = parseHexColor(color)?.map((channel) => {
    const shaded = Math.floor(channel + (percent / 100) * 255);
    return Math.min(255, Math.max(0, shaded)).toString(16).padStart(2, "0");
  });
  return channels ? `#${channels.join("")}` : null;
}

/** Returns the hue in degrees and the saturation in percent. */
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
