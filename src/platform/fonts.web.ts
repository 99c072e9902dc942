const faces: readonly (readonly [family: string, weight: string, url: string])[] = [
  ["OpenSans-Regular", "400", require("../../commonAssets/fonts/OpenSans-Regular.ttf")],
  ["OpenSans-Regular", "700", require("../../commonAssets/fonts/OpenSans-Bold.ttf")],
  ["VarelaRound-Regular", "400", require("../../commonAssets/fonts/VarelaRound-Regular.ttf")],
  ["ArialRoundedMT", "400", require("../../commonAssets/fonts/Nunito-Medium.ttf")],
  ["ArialRoundedMTBold", "700", require("../../commonAssets/fonts/Nunito-ExtraBold.ttf")],
];

export async function loadFonts(): Promise<void> {
  await Promise.all(
    faces.map(([family, weight, url]) => {
      const face = new FontFace(family, `url("${url}")`, { weight });
      document.fonts.add(face);
      return face.load();
    }),
  );
}
