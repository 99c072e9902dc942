/** Devices allow 255 bytes. The remaining bytes are for a copy number, as in "plan (1).pdf". */
const MAX_FILE_NAME_BYTES = 240;

/** Invisible characters that reverse text. With them, an Android app could look like a PDF file. */
const textDirectionMarks = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** Converts any text to a safe file name, which can't point to another folder. */
export function toSafeFileName(text: string): string {
  let name = text
    .slice(-MAX_FILE_NAME_BYTES)
    .replace(textDirectionMarks, "")
    .replace(/[\p{Cc}\p{Cs}\\/:*?"<>|]/gu, "_");
  // Shorten the name at its start, because its end is the file extension.
  while (new TextEncoder().encode(name).length > MAX_FILE_NAME_BYTES)
    name = name.replace(/^./su, "");
  return name.replace(/^\.*$/, "file");
}

/** Adds the number of a copy to a file name: "plan.pdf" becomes "plan (1).pdf". */
export const addCopyNumber = (name: string, copy: number): string =>
  copy === 0 ? name : name.replace(/(\.[^.]*)?$/, ` (${copy})$1`);
