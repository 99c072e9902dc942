const fontFaces: readonly (readonly [family: string, weight: string, url: string])[] = [
  ["OpenSans-Regular", "400", require("../../commonAssets/fonts/OpenSans-Regular.ttf")],
  ["OpenSans-Regular", "700", require("../../commonAssets/fonts/OpenSans-Bold.ttf")],
  ["VarelaRound-Regular", "400", require("../../commonAssets/fonts/VarelaRound-Regular.ttf")],
  ["ArialRoundedMT", "400", require("../../commonAssets/fonts/Nunito-Medium.ttf")],
  ["ArialRoundedMTBold", "700", require("../../commonAssets/fonts/Nunito-ExtraBold.ttf")],
];

/** Does not wait for the fonts, because the browser updates its texts when a font has loaded. */
export async function loadFonts(): Promise<void> {
  for (const [family, weight, url] of fontFaces) {
    const face = new FontFace(family, `url("${url}")`, { weight });
    document.fonts.add(face);
    face.load().catch(console.error);
  }
}
