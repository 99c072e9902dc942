/** What `settings.json` beside package.json holds; null in a build made without it. */
export const settings = readSettings();

function readSettings(): unknown {
  try {
    // The bundler packs the file in, and allows that it is missing because this stands in a `try`.
    return require("../../settings.json") as unknown;
  } catch {
    return null;
  }
}
