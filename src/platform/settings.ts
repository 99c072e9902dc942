/** Content of `settings.json` in the project's folder. Null if the build had no such file. */
export const settings = readSettings();

function readSettings(): unknown {
  try {
    // The bundler adds this file to the app. Because of the `try`, the file may be missing.
    return require("../../settings.json") as unknown;
  } catch {
    return null;
  }
}
