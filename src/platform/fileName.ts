/** The end of a name tells the file's type, and a phone takes no more than 255 characters. */
const MAX_LENGTH = 200;

/** Makes of any text a name for a file that leads into no other folder. */
export const fileNameOf = (text: string): string =>
  text
    .slice(-MAX_LENGTH)
    .replace(/[\p{Cc}\p{Cs}\\/:*?"<>|]/gu, "_")
    .replace(/^\.*$/, "file");

/** The name of a further copy of a file. */
export const numberedName = (name: string, copy: number): string =>
  copy === 0 ? name : name.replace(/(\.[^.]*)?$/, ` (${copy})$1`);
